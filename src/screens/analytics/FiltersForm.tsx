import type { ReactNode } from "react";
import type { Control, FieldPath, FieldValues } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenNavigation } from "@/core/navigation";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import type { ListOption } from "@/kit/sheets/ListOverlay";
import { BottomStickyButton, Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface FiltersFormProps<Values extends FieldValues> {
  navigation: ScreenNavigation<ResetParams>;
  control: Control<Values>;
  /** Stores what was chosen; the header's "Reset" takes it back. Both leave the screen. */
  apply: () => unknown;
  reset: () => void;
  children: ReactNode;
}

/** The screen of a filter. */
export function FiltersForm<Values extends FieldValues>({
  navigation,
  control,
  apply,
  reset,
  children,
}: FiltersFormProps<Values>) {
  const leave = async (store: () => unknown) => {
    await store();
    navigation.goBack();
  };
  useHeaderParams(navigation, { resetFunction: () => leave(reset) });

  return (
    <View style={styles.screen}>
      <FormScroll control={control} contentContainerStyle={{ paddingTop: 16 }}>
        {children}
      </FormScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={() => leave(apply)} />
    </View>
  );
}

interface SortCardProps<Values extends FieldValues> {
  control: Control<Values>;
  options: readonly ListOption[];
}

/** By what a list is sorted, and in which direction. */
export const SortCard = <Values extends FieldValues & { sort_by: unknown; order: unknown }>({
  control,
  options,
}: SortCardProps<Values>) => (
  <Card>
    <FormSelect name={"sort_by" as FieldPath<Values>} control={control} label={strings.sortFilters} options={options} />
    <View style={styles.segments}>
      <FormSegmentButton name={"order" as FieldPath<Values>} control={control} segments={sortTypes} fullWidth />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.cardBackground },
  segments: { paddingVertical: 16 },
});
