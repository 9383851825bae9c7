/*
 * Creates empty shipping addresses and applies changes to them, keeping the derived fields in step
 * with the entered ones.
 */
import { changeValues } from "./fieldValues";
import type { FieldValue, ShippingAddress } from "./order";

export type AddressChanges = Partial<ShippingAddress> & { fields_values_attributes?: Partial<FieldValue>[] };

export const blankAddress = (): ShippingAddress => ({
  name: "",
  surname: "",
  middlename: "",
  phone: "",
  country: "",
  full_locality_name: "",
  zip: "",
  address: "",
  street: "",
  house: "",
  flat: "",
  kladr_json: null,
  address_for_gis: "",
  location: null,
  location_valid: true,
  fields_values: [],
});

/**
 * Changes the given address in place and returns the same object.
 */
export function changeAddress(address: ShippingAddress, changes: AddressChanges): ShippingAddress {
  // `fields_values` is held back so that the merge can't replace the list; its changes go through
  // `changeValues`.
  const { fields_values_attributes = [], fields_values: _, ...fields } = changes;
  Object.assign(address, fields);
  changeValues(address.fields_values, fields_values_attributes);
  const place = address.kladr_json as { kladr_code?: string } | null;
  address.location = place?.kladr_code ? { kladr_code: place.kladr_code } : null;
  const { full_locality_name, street, house, flat } = address;
  // An address without a locality counts as valid; one with a locality needs a `kladr_code`.
  address.location_valid = !full_locality_name || !!address.location;
  // A filled `address` wins over street, house and flat. "Tver", "Lenina", "5" and no flat give
  // "Tver, Lenina, 5".
  address.address_for_gis = [full_locality_name, address.address || [street, house, flat].filter(Boolean).join(", ")]
    .filter(Boolean)
    .join(", ");
  return address;
}
