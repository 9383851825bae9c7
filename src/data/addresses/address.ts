import type { FieldValue } from "../fields";
import type { AddressSuggestion } from "./addressSuggestions";

/** The address of an order or a client. */
export interface Address {
  country?: string | null;
  full_locality_name?: string | null;
  /** Street, house and flat in one line. Stores that ask for them separately use the next three fields. */
  address?: string | null;
  street?: string | null;
  house?: string | null;
  flat?: string | null;
  zip?: string | null;
  /** The chosen suggestion; empty after a change of country. */
  kladr_json?: Partial<AddressSuggestion> | null;
  /** The whole address in one line, for display and maps. */
  address_for_gis?: string | null;
  location?: { kladr_code?: string | null; country?: string | null } | null;
  /** False if the store could not find the address. */
  location_valid?: boolean;
  fields_values?: FieldValue[];
}

/** An address as the server takes it. */
export type AddressChanges<Of extends Address = Address> = Omit<Of, "fields_values"> & {
  fields_values_attributes?: FieldValue[];
};
