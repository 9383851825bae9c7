import type { FieldPath, FieldValues } from "react-hook-form";
import type { OptionId } from "../fields/CheckboxOption";
import { SelectMultiple, type SelectMultipleProps } from "../fields/SelectMultiple";
import { type FormField, type InForm, useFormField } from "./useFormField";

interface FormSelectMultipleProps<Values extends FieldValues, Name extends FieldPath<Values>, Id extends OptionId>
  extends InForm<Values, Name>,
    Omit<SelectMultipleProps<Id>, "selectedIds" | "onChange"> {
  /** Replaces storing the chosen ids. */
  onChange?: (field: FormField<Values, Name>) => (ids: Id[]) => void;
}

export function FormSelectMultiple<Values extends FieldValues, Name extends FieldPath<Values>, Id extends OptionId>({
  name,
  control,
  onChange,
  ...props
}: FormSelectMultipleProps<Values, Name, Id>) {
  const { field, ref, error } = useFormField({ name, control }, { ...props, defaultValue: [] });
  return (
    <SelectMultiple
      {...props}
      ref={ref}
      selectedIds={field.value ?? []}
      error={error}
      onChange={onChange ? onChange(field) : field.onChange}
    />
  );
}
