import { formatVariantErrors, type ValidationErrors } from "@/core/requests/formErrors";
import type { Product, Variant, VariantChanges } from "@/data/catalogue/product";

/** A variant's option values as the server takes them. */
export const optionsOf = (
  { option_names }: Pick<Product, "option_names">,
  variant?: Pick<Variant, "option_values">,
): NonNullable<VariantChanges["options"]> =>
  Object.fromEntries(
    option_names.map(({ id }) => {
      const value = variant?.option_values.find(({ option_name_id }) => option_name_id === id)?.title;
      return [id, { option_name_id: id, ...(value !== undefined && { value }) }];
    }),
  );

/** The messages of a refused save by field. For a new variant the server nests them in `errors`. */
export const getVariantErrors = (_: unknown, body: Record<string, unknown>) =>
  formatVariantErrors((body.errors ?? body) as ValidationErrors) as Record<string, string>;
