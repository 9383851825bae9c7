import type { Ref } from "react";
import { useAppDispatch } from "@/core/state";
import { type AddressSuggestion, getSuggestionFromKladr } from "@/data/addresses/addressSuggestions";
import { AutocompleteScreen } from "@/kit/screens/AutocompleteScreen";
import { useChoiceScreen } from "@/kit/screens/useChoiceScreen";
import { PickerField } from "./PickerField";
import type { Focusable } from "./useFocusable";

export interface AutocompleteAddressProps {
  ref?: Ref<Focusable>;
  value?: string | null;
  label?: string;
  required?: boolean;
  error?: string;
  disabled?: boolean;
  /** Code of the country to search in. */
  country?: string;
  onChange: (suggestion: AddressSuggestion) => void;
  screenTitle?: string;
}

/** A field for a place or an address, which is searched for on a separate screen. */
export function AutocompleteAddress({
  ref,
  value,
  label = "",
  required = false,
  error,
  disabled,
  country,
  onChange,
  screenTitle,
}: AutocompleteAddressProps) {
  const dispatch = useAppDispatch();

  const [open, screen] = useChoiceScreen("Autocomplete", AutocompleteScreen, screenTitle, {
    screenTitle,
    queryText: value ?? undefined,
    getData: (q: string) => dispatch(getSuggestionFromKladr({ q, country })),
    acceptFunction: (result: AddressSuggestion | string) => {
      if (typeof result !== "string") onChange(result);
      // The present text was only confirmed: its place is still known.
      else if (result !== value) onChange({ result, zip: null, country: null, region_zip: null });
    },
  });

  return (
    <>
      <PickerField
        ref={ref}
        label={required ? `${label} *` : label}
        value={value ?? undefined}
        icon="chevron-right"
        error={error}
        disabled={disabled}
        onPress={open}
      />
      {screen}
    </>
  );
}
