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

/** The form's field that holds a control's value. */
export interface InForm<Values extends FieldValues, Name extends FieldPath<Values>> {
  name: Name;
  control: Control<Values>;
}

export type FormField<Values extends FieldValues, Name extends FieldPath<Values>> = ControllerRenderProps<Values, Name>;

interface Settings<Values extends FieldValues, Name extends FieldPath<Values>> {
  /** Used while the form has no value for the field. */
  defaultValue?: unknown;
  required?: boolean;
  rules?: FieldRules<Values, Name>;
  /** Shown instead of the form's own error. */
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
