import type { ComponentProps } from "react";
import type { FieldPath, FieldValues } from "react-hook-form";
import { CheckboxLine } from "../fields/CheckboxLine";
import { type FormField, type InForm, useFormField } from "./useFormField";

interface FormCheckboxLineProps<Values extends FieldValues, Name extends FieldPath<Values>>
  extends InForm<Values, Name>,
    Omit<ComponentProps<typeof CheckboxLine>, "value" | "onChange"> {
  /** Turns a value that isn't a boolean into one. */
  transformValue?: (value: FormField<Values, Name>["value"]) => boolean;
  /** Replaces storing the new value. */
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
