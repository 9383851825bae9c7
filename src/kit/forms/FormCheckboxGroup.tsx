import type { FieldPath, FieldValues } from "react-hook-form";
import { View } from "react-native";
import { CheckboxOption, type OptionId, type TickOption } from "../fields/CheckboxOption";
import { type FormField, type InForm, useFormField } from "./useFormField";

interface FormCheckboxGroupProps<Values extends FieldValues, Name extends FieldPath<Values>, Id extends OptionId>
  extends InForm<Values, Name> {
  options: readonly TickOption<Id>[];
  /** What to do with the ticked ids in place of storing them. */
  onChange?: (field: FormField<Values, Name>) => (ids: Id[]) => void;
}

/** Check boxes whose ids make up a list in the order in which they were ticked. */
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
