import type { ComponentProps } from "react";
import type { FieldPath, FieldValues } from "react-hook-form";
import { CheckboxLine } from "../fields/CheckboxLine";
import { type FormField, type InForm, useFormField } from "./useFormField";

interface FormCheckboxLineProps<Values extends FieldValues, Name extends FieldPath<Values>>
  extends InForm<Values, Name>,
    Omit<ComponentProps<typeof CheckboxLine>, "value" | "onChange"> {
  /** Whether the box is ticked for a value that is no boolean. */
  transformValue?: (value: FormField<Values, Name>["value"]) => boolean;
  /** What to do with a tick in place of storing it. */
  onChange?: (field: FormField<Values, Name>) => (value: boolean) => void;
}

export function FormCheckboxLine<Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  transformValue = Boolean,
  onChange,
  ...props
}: FormCheckboxLineProps<Values, Name>) {
  const { field, ref, error } = useFormField({ name, control }, { ...props, defaultValue: false });
  return (
    <CheckboxLine
      {...props}
      ref={ref}
      value={transformValue(field.value)}
      error={error}
      onChange={onChange ? onChange(field) : field.onChange}
    />
  );
}
