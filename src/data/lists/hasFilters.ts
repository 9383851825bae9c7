import { shallowEqual } from "react-redux";
import { type Filters, type FiltersNames, filtersDefaults } from "../filters/filters";

/** Whether a filter differs from its defaults. */
export function hasFilters<Filter extends Filters[FiltersNames]>(
  filter: Filter,
  ignoredKeys: readonly (keyof Filter)[] = [],
  onlyKeys?: readonly (keyof Filter)[],
): boolean {
  const keys = Object.keys(filter) as (keyof Filter)[];
  // A filter has no name: its keys and their order tell which one it is.
  const defaults = Object.values(filtersDefaults).find((other) => shallowEqual(Object.keys(other), keys));
  if (!defaults) return false;
  return keys.some(
    (key) =>
      !ignoredKeys.includes(key) &&
      (onlyKeys?.includes(key) ?? true) &&
      !shallowEqual(filter[key], (defaults as Filter)[key]),
  );
}
