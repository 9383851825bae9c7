import { type DefaultValues, useForm } from "react-hook-form";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type Filters, type FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";

/** The form of a whole filter, for `FiltersForm`. */
export function useFiltersForm<Name extends FiltersNames>(filtersName: Name) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters[filtersName]);
  const { control, handleSubmit } = useForm<Filters[Name]>({ defaultValues: filter as DefaultValues<Filters[Name]> });

  return {
    control,
    apply: handleSubmit((values) => {
      dispatch(setFilter({ filtersName, filterObject: values as Filters[Name] }));
    }),
    reset: () => dispatch(resetFilter(filtersName)),
  };
}
