import type { Field } from "@/core/dictionaries";
import type { Address } from "@/data/addresses/address";
import { CLIENT_INDIVIDUAL } from "@/data/clients/clientKinds";
import { ADDRESS_DESTINY, ALL_CLIENTS_DESTINY, getClientDestiny } from "@/data/fields";

/** The fields for a client of this type: first those for all clients, and each system field only once. */
export function useClientAdditionalFields(fields: readonly Field[], type?: string | null): Field[] {
  const fieldsOf = (destiny: number) =>
    fields.filter((field) => field.active && field.destiny === destiny).sort((a, b) => a.position - b.position);
  const ofAll = fieldsOf(ALL_CLIENTS_DESTINY);
  const asked = new Set(ofAll.map(({ system_name }) => system_name).filter(Boolean));
  // A private client is their own contact person, so `contact_name` replaces `name`.
  if (type === CLIENT_INDIVIDUAL && asked.has("contact_name")) asked.add("name");
  return [...ofAll, ...fieldsOf(getClientDestiny(type)).filter(({ system_name }) => !asked.has(system_name))];
}

/** The store's additional fields for an address. Inactive ones are included if the address has a value for them. */
export const useClientAdditionalAddressFields = (fields: readonly Field[], address?: Address | null): Field[] =>
  fields.filter(
    ({ id, destiny, system_name, active }) =>
      destiny === ADDRESS_DESTINY &&
      !system_name &&
      (active || address?.fields_values?.some(({ field_id }) => field_id === id)),
  );
