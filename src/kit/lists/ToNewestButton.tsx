import { strings } from "@/texts/strings";
import { ActionButton } from "./ActionButton";

/** Scrolls a chat back to its newest message. */
export const ToNewestButton = ({ onPress }: { onPress: () => void }) => (
  <ActionButton label={strings.spoken.toNewest} iconName="arrow-down" onPress={onPress} offsetX={16} offsetY={16} />
);
