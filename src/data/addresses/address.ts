import type { FieldValue } from "../fields";
import type { AddressSuggestion } from "./addressSuggestions";

/** Where an order goes or a client lives. */
export interface Address {
  country?: string | null;
  full_locality_name?: string | null;
  /** The whole street part in one line; stores that ask for it in parts have the next three. */
  address?: string | null;
  street?: string | null;
  house?: string | null;
  flat?: string | null;
  zip?: string | null;
  /** The place as it was chosen; empty after a change of country. */
  kladr_json?: Partial<AddressSuggestion> | null;
  /** All of it in one line, for people and maps. */
  address_for_gis?: string | null;
  location?: { kladr_code?: string | null; country?: string | null } | null;
  /** False: the store could not find it. */
  location_valid?: boolean;
  fields_values?: FieldValue[];
}

/** An address as the store takes it. */
export type AddressChanges<Of extends Address = Address> = Omit<Of, "fields_values"> & {
  fields_values_attributes?: FieldValue[];
};
