import { strings } from "@/texts/strings";
import { ActionButton } from "./ActionButton";

/** For who has scrolled far away from a chat's newest message. */
export const ToNewestButton = ({ onPress }: { onPress: () => void }) => (
  <ActionButton label={strings.spoken.toNewest} iconName="arrow-down" onPress={onPress} offsetX={16} offsetY={16} />
);
