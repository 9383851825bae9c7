import {
  type Control,
  type ControllerRenderProps,
  type FieldPath,
  type FieldPathValue,
  type FieldValues,
  useController,
} from "react-hook-form";
import { strings } from "@/texts/strings";
import type { FieldRules } from "./addNoEmptyValidator";

/** Where a control keeps its value. */
export interface InForm<Values extends FieldValues, Name extends FieldPath<Values>> {
  name: Name;
  control: Control<Values>;
}

export type FormField<Values extends FieldValues, Name extends FieldPath<Values>> = ControllerRenderProps<Values, Name>;

interface Settings<Values extends FieldValues, Name extends FieldPath<Values>> {
  /** What the field holds as long as the form has no value for it. */
  defaultValue?: unknown;
  required?: boolean;
  rules?: FieldRules<Values, Name>;
  /** Goes before the form's own. */
  error?: string;
}

/** Binds a control to a field of a form. */
export function useFormField<Values extends FieldValues, Name extends FieldPath<Values>>(
  { name, control }: InForm<Values, Name>,
  { defaultValue, required, rules, error }: Settings<Values, Name> = {},
) {
  const { field, fieldState } = useController({
    name,
    control,
    defaultValue: defaultValue as FieldPathValue<Values, Name>,
    rules: required ? { required: strings.errors.requiredField } : rules,
  });
  return { field, ref: field.ref, error: error || fieldState.error?.message };
}
