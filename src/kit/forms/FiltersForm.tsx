import type { ReactNode } from "react";
import type { Control, FieldPath, FieldValues } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { ScreenNavigation } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { sortTypes } from "@/data/lists/sortTypes";
import { strings } from "@/texts/strings";
import { BottomStickyButton } from "../basics/BottomStickyButton";
import { Card } from "../basics/Card";
import { KeyboardSpacer } from "../fields/KeyboardSpacer";
import type { ResetParams } from "../header/ResetFiltersButton";
import type { ListOption } from "../sheets/ListOverlay";
import { FormScroll } from "./FormScroll";
import { FormSegmentButton } from "./FormSegmentButton";
import { FormSelect } from "./FormSelect";

interface FiltersFormProps<Values extends FieldValues> {
  navigation: ScreenNavigation<ResetParams>;
  control: Control<Values>;
  /** Stores the filter. Like `reset`, the header's button, it leaves the screen. */
  apply: () => unknown;
  reset: () => unknown;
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
      <FormScroll control={control} contentContainerStyle={styles.content}>
        {children}
      </FormScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={() => leave(apply)} />
      <KeyboardSpacer />
    </View>
  );
}

interface SortCardProps<Values extends FieldValues> {
  control: Control<Values>;
  /** The filter's fields for both. */
  by: FieldPath<Values>;
  order: FieldPath<Values>;
  options: readonly ListOption[];
}

/** How a list is sorted, and in which direction. */
export const SortCard = <Values extends FieldValues>({ control, by, order, options }: SortCardProps<Values>) => (
  <Card>
    <FormSelect name={by} control={control} label={strings.sortFilters} options={options} />
    <View style={styles.segments}>
      <FormSegmentButton name={order} control={control} label={strings.sortOrder} segments={sortTypes} fullWidth />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingTop: 16 },
  segments: { paddingVertical: 16 },
});
