import type { FieldPath, FieldValues } from "react-hook-form";
import { View } from "react-native";
import { CheckboxOption, type OptionId, type TickOption } from "../fields/CheckboxOption";
import { type FormField, type InForm, useFormField } from "./useFormField";

interface FormCheckboxGroupProps<Values extends FieldValues, Name extends FieldPath<Values>, Id extends OptionId>
  extends InForm<Values, Name> {
  options: readonly TickOption<Id>[];
  /** Replaces storing the ticked ids. */
  onChange?: (field: FormField<Values, Name>) => (ids: Id[]) => void;
}

/** Check boxes. The form gets a list of their ids, in the order in which they were ticked. */
export function FormCheckboxGroup<Values extends FieldValues, Name extends FieldPath<Values>, Id extends OptionId>({
  name,
  control,
  options,
  onChange,
}: FormCheckboxGroupProps<Values, Name, Id>) {
  const { field } = useFormField({ name, control }, { defaultValue: [] });
  return (
    <View>
      {options.map((option) => (
        <CheckboxOption
          key={option.id}
          option={option}
          selectedIds={field.value ?? []}
          onChange={onChange ? onChange(field) : field.onChange}
        />
      ))}
    </View>
  );
}
