import { type DefaultValues, useForm } from "react-hook-form";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenNavigation } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type Filters, type FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import type { ResetParams } from "../header/ResetFiltersButton";

/** The form of a screen that edits a whole filter. Its header's button goes back to the defaults. */
export function useFiltersForm<Name extends FiltersNames>(
  navigation: ScreenNavigation<ResetParams>,
  filtersName: Name,
  /** Hears how the screen is left. */
  onEnd?: (end: "accept" | "reset") => void,
) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters[filtersName]);
  const { control, handleSubmit } = useForm<Filters[Name]>({ defaultValues: filter as DefaultValues<Filters[Name]> });

  const apply = handleSubmit((values) => {
    dispatch(setFilter({ filtersName, filterObject: values as Filters[Name] }));
    onEnd?.("accept");
    navigation.goBack();
  });
  const reset = () => {
    dispatch(resetFilter(filtersName));
    onEnd?.("reset");
    navigation.goBack();
  };
  useHeaderParams(navigation, { resetFunction: reset });

  return { control, apply };
}
