import type { FieldPath, FieldValues, RegisterOptions } from "react-hook-form";
import { strings } from "@/texts/strings";

/** Adds to a field's rules that it must not be empty. */
export function addNoEmptyValidator<Values extends FieldValues, Name extends FieldPath<Values>>(
  rules: FieldRules<Values, Name> = {},
): FieldRules<Values, Name> {
  const checks = typeof rules.validate === "function" ? { custom: rules.validate } : rules.validate;
  // First, because the first error is shown, and no other fits an empty field.
  return { ...rules, validate: { noEmpty: validateNoEmpty, ...checks } } as FieldRules<Values, Name>;
}

export type FieldRules<Values extends FieldValues, Name extends FieldPath<Values>> = Omit<
  RegisterOptions<Values, Name>,
  "valueAsNumber" | "valueAsDate" | "setValueAs" | "disabled"
>;

export function validateNoEmpty(value: unknown): true | string {
  const isFilled = typeof value === "number" || (typeof value === "string" && value.trim() !== "");
  return isFilled || strings.errors.requiredField;
}
