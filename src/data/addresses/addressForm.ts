import type { Country, Field } from "@/core/dictionaries";
import { ADDRESS_DESTINY } from "../fields";
import type { Address } from "./address";
import { SEPARATED_ADDRESS } from "./addressLayouts";

/** The inputs of the address form. */
export type AddressInput = "country" | "full_locality_name" | "address" | "street" | "house" | "flat" | "zip";

export type AddressValues = Record<AddressInput, string> & Pick<Address, "kladr_json">;

/** The form's initial values. An address without a country gets the store's first one. */
export function getAddressValues(address: Address, countries: readonly Country[]): AddressValues {
  return {
    country: address.country || address.location?.country || countries[0]?.code || "",
    full_locality_name: address.full_locality_name ?? "",
    address: address.address ?? "",
    street: address.street ?? "",
    house: address.house ?? "",
    flat: address.flat ?? "",
    zip: address.zip ?? "",
    kladr_json: address.kladr_json ?? null,
  };
}

/** Whether a change leads to another town, where other delivery methods may be available. */
export function isElsewhere(before: Address, change: Partial<Address>): boolean {
  const { country, full_locality_name } = getAddressValues(before, []);
  const isOther = (part: string | null | undefined, known: string) => part !== undefined && part !== known;
  // The form fills in a missing country.
  return (country !== "" && isOther(change.country, country)) || isOther(change.full_locality_name, full_locality_name);
}

/** The inputs that the store's settings ask for, and whether each is required. */
export function getAddressInputs(fields: readonly Field[], addressType?: number) {
  const settingsOf = (name: AddressInput) =>
    fields.find(({ system_name, destiny }) => system_name === name && destiny === ADDRESS_DESTINY);
  const isActive = (name: AddressInput) => settingsOf(name)?.active ?? false;
  const streetPart: AddressInput[] = addressType === SEPARATED_ADDRESS ? ["street", "house", "flat"] : ["address"];

  const shown: AddressInput[] = [
    ...(["country", "full_locality_name", "zip"] as const).filter(isActive),
    ...(isActive("address") || isActive("street") ? streetPart : []),
  ];
  const isRequired = (name: AddressInput) =>
    name === "country" || name === "full_locality_name" || (settingsOf(name)?.obligatory ?? false);
  return Object.fromEntries(shown.map((name) => [name, { required: isRequired(name) }])) as Partial<
    Record<AddressInput, { required: boolean }>
  >;
}
