/*
 * Shows the title of the option whose id is stored, and changes that id through a sheet with the
 * options. The sheet stays mounted beside the row and is shown through its ref, by a single press
 * while the field is editable or by a double press that opens the field first.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { redesignColors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { TarveloIcon } from "../basics/TarveloIcon";
import { type ListOption, ListOverlay } from "../sheets/ListOverlay";
import type { SheetHandle } from "../sheets/withAnimation";
import { type CardProps, CardRow, cardRowStyles, valueStyle } from "./CardRow";
import { type InCard, useCardInput } from "./useCardInput";

interface RfStyledPickerProps extends CardProps, InCard<ListOption["id"]> {
  options: readonly ListOption[];
}

/** A field for one of a few options in a card. */
export function RfStyledPicker({ name, value, onChange, editMode, options, ...row }: RfStyledPickerProps) {
  const input = useCardInput<ListOption["id"]>({ name, value, onChange, editMode });
  const sheet = useRef<SheetHandle<undefined>>(null);
  // Undefined if no option has the stored id. The read-only row then falls back to the raw value,
  // while the editable one stays blank until something is chosen.
  const selected = options.find(({ id }) => id === input.value);
  const show = () => sheet.current?.show();

  // Unlike in `RfStyledDatePicker`, the field opens before anything is chosen, so `onSelect` needs
  // only to change the value.
  const open = () => {
    input.open();
    show();
  };

  return (
    <>
      <CardRow {...row} input={input} spoken={selected?.title} onPress={show} onOpen={open}>
        {input.isEditable ? (
          <View style={cardRowStyles.choice}>
            <CustomText style={[valueStyle, styles.open]}>{selected?.title}</CustomText>
            <TarveloIcon name="menu-down" size={24} color={redesignColors.accentColor} />
          </View>
        ) : (
          <CustomText style={valueStyle}>{selected?.title ?? input.value}</CustomText>
        )}
      </CardRow>
      <ListOverlay
        ref={sheet}
        label={row.label}
        options={options}
        selected={selected}
        onSelect={({ id }) => input.change(id)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  open: { flex: 1, color: redesignColors.accentColor },
});
