import type { Field } from "@/core/dictionaries";
import type { Address } from "@/data/addresses/address";
import { CLIENT_INDIVIDUAL } from "@/data/clients/clientKinds";
import { ADDRESS_DESTINY, ALL_CLIENTS_DESTINY, getClientDestiny } from "@/data/fields";

/** What the store asks of a client of this type: first what it asks of all clients, and nothing twice. */
export function useClientAdditionalFields(fields: readonly Field[], type?: string | null): Field[] {
  const fieldsOf = (destiny: number) =>
    fields.filter((field) => field.active && field.destiny === destiny).sort((a, b) => a.position - b.position);
  const ofAll = fieldsOf(ALL_CLIENTS_DESTINY);
  const asked = new Set(ofAll.map(({ system_name }) => system_name).filter(Boolean));
  // Whom to ask for is the person themselves.
  if (type === CLIENT_INDIVIDUAL && asked.has("contact_name")) asked.add("name");
  return [...ofAll, ...fieldsOf(getClientDestiny(type)).filter(({ system_name }) => !asked.has(system_name))];
}

/** What the store asks of an address besides its parts. A field that is no longer asked stays where it was answered. */
export const useClientAdditionalAddressFields = (fields: readonly Field[], address?: Address | null): Field[] =>
  fields.filter(
    ({ id, destiny, system_name, active }) =>
      destiny === ADDRESS_DESTINY &&
      !system_name &&
      (active || address?.fields_values?.some(({ field_id }) => field_id === id)),
  );
