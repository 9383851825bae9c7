import type { FieldPath, FieldValues } from "react-hook-form";
import type { AddressSuggestion } from "@/data/addresses/addressSuggestions";
import { AutocompleteAddress, type AutocompleteAddressProps } from "../fields/AutocompleteAddress";
import { addNoEmptyValidator } from "./addNoEmptyValidator";
import { type InForm, useFormField } from "./useFormField";

interface FormAutocompleteAddressProps<Values extends FieldValues, Name extends FieldPath<Values>>
  extends InForm<Values, Name>,
    Omit<AutocompleteAddressProps, "value" | "onChange"> {
  /** Gets the whole suggestion after its text has been stored. */
  onChange?: (suggestion: AddressSuggestion) => void;
}

export function FormAutocompleteAddress<Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  onChange,
  ...props
}: FormAutocompleteAddressProps<Values, Name>) {
  const { field, ref, error } = useFormField(
    { name, control },
    {
      defaultValue: false,
      rules: props.required ? addNoEmptyValidator<Values, Name>() : undefined,
      error: props.error,
    },
  );
  return (
    <AutocompleteAddress
      {...props}
      ref={ref}
      error={error}
      value={field.value || undefined}
      onChange={(suggestion) => {
        field.onChange(suggestion.result);
        onChange?.(suggestion);
      }}
    />
  );
}
