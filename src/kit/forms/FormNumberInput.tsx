import type { FieldPath, FieldValues } from "react-hook-form";
import { NumberInput, type NumberInputProps } from "../fields/NumberInput";
import { addNoEmptyValidator } from "./addNoEmptyValidator";
import { type InForm, useFormField } from "./useFormField";

interface FormNumberInputProps<Values extends FieldValues, Name extends FieldPath<Values>>
  extends InForm<Values, Name>,
    Omit<NumberInputProps, "value" | "onChange" | "inputRef"> {}

/** Stores a number in the form, or null for an empty field. */
export function FormNumberInput<Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  ...props
}: FormNumberInputProps<Values, Name>) {
  const { field, ref, error } = useFormField(
    { name, control },
    { defaultValue: null, rules: props.required ? addNoEmptyValidator<Values, Name>() : undefined, error: props.error },
  );
  return <NumberInput {...props} inputRef={ref} value={field.value} error={error} onChange={field.onChange} />;
}
