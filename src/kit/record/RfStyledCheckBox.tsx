/*
 * Joins a label that can be pressed and a box into one row, both of which run the same `toggle`.
 * In edit mode a single press on the label is enough; outside it, a `fastEditable` field takes a
 * double press there, while the box itself still reacts to its own `onChange`.
 */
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
  /** The box can be ticked outside edit mode, too. */
  fastEditable?: boolean;
  disabled?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
}

/** A check box in a card. */
export function RfStyledCheckBox({
  label,
  required = false,
  fastEditable = false,
  disabled = false,
  cardStyle,
  ...field
}: RfStyledCheckBoxProps) {
  const { value, error, change, open } = useCardInput(field);
  // `disabled` wins over both ways of editing. The label and the box share this flag, so neither
  // can be used without the other.
  const isTouchable = (field.editMode || fastEditable) && !disabled;
  const caption = required ? `${label} *` : label;

  const toggle = () => {
    // An unset value counts as unticked, so the first toggle of `undefined` or `null` stores true.
    change(!value);
    // A caller with `onChange` saves the change itself. Otherwise "Save" appears.
    if (!field.onChange && !field.editMode) open();
  };

  // Has its own layout instead of `CardRow`, whose press area would enclose the box as well.
  return (
    <View style={[cardRowStyles.row, cardStyle]}>
      <DoublePressArea
        // Screen readers and the keyboard use the box itself.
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
