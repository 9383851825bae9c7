/*
 * Shows options in a sheet whose list does its own scrolling, which is why the wrapper's scroll
 * view is switched off. A pressed row passes its option to the caller and closes the sheet. The
 * current choice is found by object identity and decides both the start position and the check
 * mark. The cast at the export gives callers back the option type that the wrapper loses, so
 * `onSelect` receives their own type.
 */
import type { ReactNode, Ref } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import { SheetList } from "./SheetList";
import { type InSheet, type SheetHandle, withAnimation } from "./withAnimation";

export interface ListOption {
  /**
   * Becomes the row's key as a string, so ids must differ as strings too: 1 and "1" would clash,
   * and so would null and "null".
   */
  id: string | number | null;
  title: string;
  description?: string | null;
}

interface ListOverlayProps<Option extends ListOption> {
  /** The sheet's name for screen readers. */
  label?: string;
  options: readonly Option[];
  /** Gets the pressed option; the sheet then closes. */
  onSelect: (option: Option) => void;
  /** The current choice. */
  selected?: Option;
  /**
   * The size of the titles; descriptions are one smaller, so the default 17 gives 16.
   */
  fontSize?: number;
}

/**
 * `selected` must be the very object from `options`. For a copy with the same id, `indexOf` gives
 * -1: the list stays at its top and no row is checked. Without `selected`, the start index is
 * undefined and the list falls back to 0.
 */
function Options({ options, onSelect, selected, fontSize = 17, closeModal }: ListOverlayProps<ListOption> & InSheet) {
  return (
    <SheetList
      data={options}
      startIndex={selected && options.indexOf(selected)}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <NativeTouchable
          onPress={() => {
            // Called before the closing and not awaited: a slow handler doesn't hold the sheet
            // open.
            onSelect(item);
            closeModal();
          }}
          accessibilityRole="radio"
          accessibilityState={{ checked: item === selected }}
          style={styles.row}
        >
          <View style={styles.texts}>
            <CustomText style={{ fontSize }}>{item.title}</CustomText>
            {!!item.description && (
              <CustomText color="secondaryText" style={{ fontSize: fontSize - 1 }}>
                {item.description}
              </CustomText>
            )}
          </View>
          {item === selected && <TarveloIcon name="check" size={22} color={colors.primary} />}
        </NativeTouchable>
      )}
    />
  );
}

/** A sheet with options, one of which can be chosen. */
export const ListOverlay = withAnimation(Options, ({ label }) => label, { withoutScrollView: true }) as <
  Option extends ListOption,
>(
  props: ListOverlayProps<Option> & { ref?: Ref<SheetHandle<undefined>> },
) => ReactNode;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  texts: { flex: 1, gap: 2 },
});
