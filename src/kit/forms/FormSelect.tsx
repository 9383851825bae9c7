import type { FieldPath, FieldValues } from "react-hook-form";
import { Select, type SelectProps } from "../fields/Select";
import type { ListOption } from "../sheets/ListOverlay";
import { type FormField, type InForm, useFormField } from "./useFormField";

interface FormSelectProps<Values extends FieldValues, Name extends FieldPath<Values>, Option extends ListOption>
  extends InForm<Values, Name>,
    Omit<SelectProps<Option>, "value" | "onChange"> {
  /** Replaces storing the chosen option's id. */
  onChange?: (field: FormField<Values, Name>) => (option: Option) => void;
}

export function FormSelect<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
  Option extends ListOption = ListOption,
>({ name, control, onChange, ...props }: FormSelectProps<Values, Name, Option>) {
  const { field, ref, error } = useFormField({ name, control }, props);
  return (
    <Select
      {...props}
      ref={ref}
      value={field.value}
      error={error}
      onChange={onChange ? onChange(field) : ({ id }) => field.onChange(id)}
    />
  );
}
