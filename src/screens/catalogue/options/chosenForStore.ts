import type { ProductChanges } from "@/data/catalogue/product";
import type { Chosen, ValueOf } from "./useChosen";

/** The chosen options as the store takes them. One that keeps the last variant's value says so by its own id. */
export const optionsMap = ({ entities, values }: Chosen, lastValues: readonly ValueOf[]) =>
  Object.fromEntries(
    entities.map(({ id, title }) => {
      const value = values.find(({ owner }) => owner === id);
      const isKept = lastValues.some((last) => last.id === value?.id);
      return [`new_${id}`, { title, value: value?.title, ...(isKept && { option_name_id: id }) }];
    }),
  ) as NonNullable<ProductChanges["options"]>;

/** The chosen values as the store takes them: each under its property's title. */
export const attributesOf = ({ entities, values }: Chosen) =>
  values.flatMap(({ owner, title: value }) => {
    const title = entities.find(({ id }) => id === owner)?.title;
    return title ? [{ title, value }] : [];
  });
