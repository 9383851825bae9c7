import type { ProductChanges } from "@/data/catalogue/product";
import type { Chosen, ValueOf } from "./useChosen";

/** The chosen options as the server takes them: `option_name_id` is set if the value is still that of the last variant. */
export const optionsMap = ({ entities, values }: Chosen, lastValues: readonly ValueOf[]) =>
  Object.fromEntries(
    entities.map(({ id, title }) => {
      const value = values.find(({ owner }) => owner === id);
      const isKept = lastValues.some((last) => last.id === value?.id);
      return [`new_${id}`, { title, value: value?.title, ...(isKept && { option_name_id: id }) }];
    }),
  ) as NonNullable<ProductChanges["options"]>;

/** The chosen values as the server takes them: each with the title of its property. */
export const attributesOf = ({ entities, values }: Chosen) =>
  values.flatMap(({ owner, title: value }) => {
    const title = entities.find(({ id }) => id === owner)?.title;
    return title ? [{ title, value }] : [];
  });
