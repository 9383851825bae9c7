import type { FieldPath, FieldValues } from "react-hook-form";
import type { Choice } from "../fields/choiceTitle";
import { SelectRow, type SelectRowProps } from "../fields/SelectRow";
import { type InForm, useFormField } from "./useFormField";

interface FormSelectRowProps<Values extends FieldValues, Name extends FieldPath<Values>, Item extends Choice>
  extends InForm<Values, Name>,
    Omit<SelectRowProps<Item>, "currentItemId"> {}

/** Stores the chosen record's id, unless there is an `onChange`. */
export function FormSelectRow<Values extends FieldValues, Name extends FieldPath<Values>, Item extends Choice>({
  name,
  control,
  onChange,
  ...props
}: FormSelectRowProps<Values, Name, Item>) {
  const { field, ref, error } = useFormField({ name, control }, { ...props, defaultValue: null });
  return (
    <SelectRow
      {...props}
      ref={ref}
      currentItemId={field.value}
      error={error}
      onChange={onChange ?? (({ id }) => field.onChange(id))}
    />
  );
}
