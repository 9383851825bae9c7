import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { FilledButton } from "../basics/FilledButton";

/** The grey button at the end of a sheet's list. */
export const SheetCloseButton = ({ onPress }: { onPress: () => void }) => (
  <FilledButton
    text={strings.buttons.close}
    onPress={onPress}
    containerStyle={{ marginTop: 16, paddingHorizontal: 16 }}
    buttonStyle={{ backgroundColor: colors.filledButtonDisabled }}
    textStyle={{ color: colors.text, fontSize: 16 }}
  />
);
