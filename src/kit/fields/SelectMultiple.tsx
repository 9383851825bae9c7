/*
 * Shows the chosen options as chips in a field and lets the user change them in a sheet. Opening
 * the sheet hands it the options, the current ids and a function to apply the result; the sheet
 * edits its own copy of the ids and calls that function only from its button. The choice itself
 * stays with the caller, who gets the whole new list. Chips that do not fit are summed up as a
 * number.
 */
import { type Ref, useRef, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useTextScale } from "@/platform/textSize";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { BottomStickyButton } from "../basics/BottomStickyButton";
import { CustomText } from "../basics/CustomText";
import { SheetList } from "../sheets/SheetList";
import { type InSheet, type SheetHandle, withAnimation } from "../sheets/withAnimation";
import { CheckboxOption, type OptionId, type TickOption } from "./CheckboxOption";
import { fitChips } from "./fitChips";
import { PickerField } from "./PickerField";
import type { Focusable } from "./useFocusable";

export interface SelectMultipleProps<Id extends OptionId> {
  ref?: Ref<Focusable>;
  label?: string;
  options?: readonly TickOption<Id>[];
  /**
   * The order matters: the chips and the spoken value follow it, not the order of the options.
   */
  selectedIds?: readonly Id[];
  onChange?: (ids: Id[]) => void;
  required?: boolean;
  error?: string;
  fontSize?: number;
}

/** A field that takes any number of options from a sheet and shows them as chips. */
export function SelectMultiple<Id extends OptionId>({
  ref,
  label = "",
  options = [],
  selectedIds = [],
  onChange,
  required = false,
  error,
  fontSize = 17,
}: SelectMultipleProps<Id>) {
  const sheet = useRef<SheetHandle<TicksData>>(null);
  const texts = labelsOf(selectedIds, options);

  // The sheet is created once, outside this generic component, so it knows ids only as `OptionId`.
  // The cast gives them their narrower type back, which holds as long as the sheet returns only
  // ids it was given.
  const open = () => sheet.current?.show({ label, options, selectedIds, apply: (ids) => onChange?.(ids as Id[]) });

  return (
    <>
      <PickerField
        ref={ref}
        label={required ? `${label}*` : label}
        value={selectedIds.length > 0 ? texts.join(", ") : strings.allFilters}
        icon="caret-down-16px"
        error={error}
        fontSize={fontSize}
        onPress={open}
      >
        {selectedIds.length > 0 && <Chips texts={texts} fontSize={fontSize} />}
      </PickerField>
      <TicksSheet ref={sheet} />
    </>
  );
}

/**
 * Looks up the labels in the order of the ids. An id without an option adds the empty array, which
 * `flatMap` drops: with labels for 0 and 2 only, [2, 9, 0] gives two texts, that of 2 first.
 */
function labelsOf<Id extends OptionId>(ids: readonly Id[], options: readonly TickOption<Id>[]): string[] {
  const labels = new Map(options.map(({ id, label }) => [id, label]));
  return ids.flatMap((id) => labels.get(id) ?? []);
}

function Chips({ texts, fontSize }: { texts: string[]; fontSize: number }) {
  const { width } = useWindowDimensions();
  // The font size is multiplied by the system's text scale, since the estimate has to match the
  // text as it is drawn.
  const fitting = fitChips(texts, fontSize * useTextScale(), width);
  // At least one chip, cut off if its text is too long.
  const shown = texts.slice(0, Math.max(fitting, 1));
  // With five texts of which two fit, two chips and "+3" are shown. If none of three fits, the
  // first is shown with "+2", and its maximum width drops from 87% to 72% of the window to leave
  // room for the number.
  const others = texts.length - shown.length;
  const count = `+${others}`;
  // Where the texts are wider than estimated, only the longest one shrinks.
  const longest = shown.reduce((one, other) => (other.length > one.length ? other : one), "");

  return (
    <View style={styles.chips}>
      {shown.map((text, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: two options may read alike
          key={index}
          style={[
            styles.chip,
            text === longest && styles.flexible,
            { maxWidth: width * (fitting === 0 && others > 0 ? 0.72 : 0.87) },
          ]}
        >
          <CustomText numberOfLines={1} style={{ fontSize: fontSize - 1 }}>
            {text}
          </CustomText>
        </View>
      ))}
      {others > 0 && (
        <View style={styles.chip}>
          <CustomText style={{ fontSize: fontSize - 1 }}>{count}</CustomText>
        </View>
      )}
    </View>
  );
}

interface TicksData {
  label: string;
  options: readonly TickOption[];
  selectedIds: readonly OptionId[];
  /**
   * Gets the complete list of ticked ids, not just the changes.
   */
  apply: (ids: OptionId[]) => void;
}

/** The sheet's content. Ticks count only after Apply. */
function Ticks({ data, closeModal }: InSheet<TicksData>) {
  // A copy taken when the content mounts. Later changes of the field's ids do not reach it, and
  // ticking does not touch the caller's array.
  const [ids, setIds] = useState([...data.selectedIds]);
  return (
    <>
      <SheetList
        data={data.options}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <CheckboxOption option={item} selectedIds={ids} onChange={setIds} />}
        contentContainerStyle={styles.ticks}
      />
      <BottomStickyButton
        buttonText={strings.buttons.apply}
        onPress={() => {
          data.apply(ids);
          closeModal();
        }}
        withSafeArea
      />
    </>
  );
}

/**
 * The title is read from the data of each opening. The content brings its own list, so the sheet
 * is told not to add a scroll view.
 */
const TicksSheet = withAnimation(Ticks, ({ data }) => data.label, { withoutScrollView: true });

const styles = StyleSheet.create({
  chips: { flexDirection: "row", gap: 4 },
  chip: { paddingHorizontal: 12, paddingVertical: 1, borderRadius: 12, backgroundColor: colors.gray_5 },
  flexible: { flexShrink: 1 },
  ticks: { paddingHorizontal: 16, paddingBottom: 12 },
});
