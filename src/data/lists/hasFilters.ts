import { shallowEqual } from "react-redux";
import { type Filters, type FiltersNames, filtersDefaults } from "../filters/filters";

/** Tells whether a filter narrows or sorts its list in another way than at first. */
export function hasFilters<Filter extends Filters[FiltersNames]>(
  filter: Filter,
  ignoredKeys: readonly (keyof Filter)[] = [],
  onlyKeys?: readonly (keyof Filter)[],
): boolean {
  const keys = Object.keys(filter) as (keyof Filter)[];
  // A filter does not carry its name: it is known by its keys and their order.
  const defaults = Object.values(filtersDefaults).find((other) => shallowEqual(Object.keys(other), keys));
  if (!defaults) return false;
  return keys.some(
    (key) =>
      !ignoredKeys.includes(key) &&
      (onlyKeys?.includes(key) ?? true) &&
      !shallowEqual(filter[key], (defaults as Filter)[key]),
  );
}
