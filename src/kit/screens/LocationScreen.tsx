import { useState } from "react";
import { useFormState, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useTypeSelector } from "@/core/state";
import type { Address } from "@/data/addresses/address";
import {
  type AddressInput,
  type AddressValues,
  getAddressInputs,
  getAddressValues,
} from "@/data/addresses/addressForm";
import type { AddressSuggestion } from "@/data/addresses/addressSuggestions";
import { countriesSelector, fieldsSelector } from "@/data/dictionarySelectors";
import { strings } from "@/texts/strings";
import { Card } from "../basics/Card";
import { CustomText } from "../basics/CustomText";
import { FormAutocompleteAddress } from "../forms/FormAutocompleteAddress";
import { FormInput } from "../forms/FormInput";
import { FormSelect } from "../forms/FormSelect";
import type { AcceptParams } from "../header/AcceptButton";
import { useDictionaries } from "../lists/useDictionaries";
import { NoRecord } from "../record/NoRecord";
import { RecordForm } from "../record/RecordForm";
import { changesOf } from "../record/typing";
import { useRecordForm } from "../record/useRecordForm";

interface Params extends Omit<AcceptParams, "acceptFunction"> {
  title?: string;
  /** `SEPARATED_ADDRESS` or `INLINE_ADDRESS` */
  addressType?: number;
  shippingAddress?: Address;
  /** Gets the whole address. If this returns a promise, the screen stays until it is fulfilled. */
  acceptFunction(address: Address): unknown;
}

declare module "@/core/navigation" {
  interface Routes {
    ChooseLocation: Params;
  }
}

/** The form for an address, with the fields that the store asks for. The caller saves the address. */
export function LocationScreen(props: ScreenProps<"ChooseLocation">) {
  const dictionaries = useDictionaries(["fields", "countries"]);
  return dictionaries.isLoaded ? <AddressForm {...props} /> : <NoRecord load={dictionaries} />;
}

function AddressForm({ navigation, route }: ScreenProps<"ChooseLocation">) {
  // Read only once: `useHeaderParams` below replaces the caller's `acceptFunction` in the params.
  const [{ shippingAddress = {}, addressType, acceptFunction }] = useState(route.params);
  const countries = useTypeSelector(countriesSelector);
  const inputs = getAddressInputs(useTypeSelector(fieldsSelector), addressType);
  const [values] = useState(() => getAddressValues(shippingAddress, countries));

  const form = useRecordForm(values, {
    send: async (_, entered) => acceptFunction?.({ ...shippingAddress, ...entered, ...replacedBy(entered, values) }),
    // The form has filled in a missing country, which the user accepts with the rest.
    always: !!inputs.country && !getAddressValues(shippingAddress, []).country,
    toast: null,
  });
  useHeaderParams(navigation, { acceptFunction: form.save });

  const { control } = form;
  const country = useWatch({ control, name: "country" });
  const { isSubmitted } = useFormState({ control });
  const set = (changes: Partial<AddressValues>) => {
    for (const [name, value] of Object.entries(changes)) {
      form.setValue(name as keyof AddressValues, value, { shouldValidate: isSubmitted });
    }
  };
  const takePlace = (place: AddressSuggestion) =>
    set({ kladr_json: place, zip: place.zip || place.region_zip || "", country: place.country || country });

  const textInput = (name: Exclude<AddressInput, "country" | "full_locality_name">) =>
    inputs[name] && (
      <FormInput
        name={name}
        control={control}
        placeholder={strings[name]}
        required={inputs[name].required}
        enablesReturnKeyAutomatically
      />
    );

  return (
    <RecordForm form={form} contentContainerStyle={styles.content}>
      <Card>
        {Object.keys(inputs).length === 0 && <CustomText color="secondaryText">{strings.noAddressFields}</CustomText>}
        {inputs.country && (
          <FormSelect
            name="country"
            control={control}
            label={strings.country}
            options={countries}
            valueName="code"
            required
            onChange={() =>
              ({ code }) =>
                set({ kladr_json: {}, full_locality_name: "", country: code })
              }
          />
        )}
        {inputs.full_locality_name && (
          <FormAutocompleteAddress
            name="full_locality_name"
            control={control}
            label={strings.fullLocalityName}
            screenTitle={strings.enterFullLocalityName}
            country={country}
            required
            onChange={takePlace}
          />
        )}
        {textInput("address")}
        {textInput("street")}
        <View style={styles.row}>
          <View style={styles.half}>{textInput("house")}</View>
          <View style={styles.half}>{textInput("flat")}</View>
        </View>
        {textInput("zip")}
      </Card>
    </RecordForm>
  );
}

/** An address has its street in one line or in parts. Once one of these changes, the other is outdated and cleared. */
function replacedBy(entered: AddressValues, before: AddressValues): Partial<Address> {
  const { address, street, house, flat } = changesOf(entered, before) ?? {};
  if (address !== undefined) return { street: "", house: "", flat: "" };
  // Without a street, a house or flat only completes the line.
  const isOutdated = street !== undefined || (entered.street !== "" && (house ?? flat) !== undefined);
  return isOutdated ? { address: "" } : {};
}

const styles = StyleSheet.create({
  content: { paddingTop: 16 },
  row: { flexDirection: "row", gap: 16 },
  half: { flex: 1 },
});
