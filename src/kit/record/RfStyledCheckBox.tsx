import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CustomText } from "../basics/CustomText";
import { DoublePressArea } from "../basics/DoublePressArea";
import { CheckBox } from "../fields/CheckBox";
import { FieldError } from "../fields/FieldError";
import { cardRowStyles } from "./CardRow";
import { type InCard, useCardInput } from "./useCardInput";

interface RfStyledCheckBoxProps extends InCard<boolean> {
  label: string;
  required?: boolean;
  /** The box can be ticked although the card isn't being edited. */
  fastEditable?: boolean;
  disabled?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
}

/** Something of a card that holds or doesn't. */
export function RfStyledCheckBox({
  label,
  required = false,
  fastEditable = false,
  disabled = false,
  cardStyle,
  ...field
}: RfStyledCheckBoxProps) {
  const { value, error, change, open } = useCardInput(field);
  const isTouchable = (field.editMode || fastEditable) && !disabled;
  const caption = required ? `${label} *` : label;

  const toggle = () => {
    change(!value);
    // Who gets the change saves it at once; any other waits for "Save".
    if (!field.onChange && !field.editMode) open();
  };

  return (
    <View style={[cardRowStyles.row, cardStyle]}>
      <DoublePressArea
        // The box itself is there for screen readers and the keyboard.
        aria-hidden
        tabIndex={-1}
        disabled={!isTouchable}
        onPress={field.editMode ? toggle : undefined}
        onDoublePress={field.editMode ? undefined : toggle}
        style={styles.label}
      >
        <CustomText style={cardRowStyles.label}>{caption}</CustomText>
        <FieldError error={error} style={cardRowStyles.error} />
      </DoublePressArea>
      <CheckBox value={!!value} disabled={!isTouchable} hasError={!!error} onChange={toggle} label={caption} />
    </View>
  );
}

const styles = StyleSheet.create({ label: { flex: 1, minHeight: 48, justifyContent: "center" } });
