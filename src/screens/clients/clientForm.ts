import type { Address } from "@/data/addresses/address";
import type { Client, ClientChanges } from "@/data/clients/client";
import type { FieldValue } from "@/data/fields";
import { phoneInternationalFormat } from "@/kit/fields/inputMasks";
import { digitsOf } from "@/kit/fields/mask";
import { strings } from "@/texts/strings";

/** The values of the form. The store's system fields are further keys, named by their `system_name`. */
export type ClientValues = Partial<Client> & Record<string, unknown>;

/** The nested parts of a client as the server takes them. */
export const nestedChanges = ({ fields_values, default_address }: ClientValues): ClientChanges => ({
  ...(fields_values && { fields_values_attributes: fields_values }),
  ...(default_address && { default_address_attributes: addressChanges(default_address) }),
});

export const addressChanges = ({ fields_values, address_for_gis, ...address }: Address) => ({
  ...address,
  ...(address_for_gis !== strings.addressEntered && { address_for_gis }),
  ...(fields_values && { fields_values_attributes: fields_values }),
});

/** Whether a custom field is changed for which the client has no value yet. */
export const addsOwnValues = ({ fields_values = [], default_address }: ClientValues) =>
  [...fields_values, ...(default_address?.fields_values ?? [])].some(({ id }) => !id);

/** A new client as the server takes it, without empty fields. */
export function newClient({ fields_values, default_address, ...values }: ClientValues): ClientChanges {
  const answered = answersIn(fields_values);
  const address = default_address && { ...default_address, fields_values: answersIn(default_address.fields_values) };
  const hasAddress =
    address && Object.values(address).some((part) => part && (!Array.isArray(part) || part.length > 0));
  return {
    ...values,
    ...nestedChanges({
      fields_values: answered.length > 0 ? answered : undefined,
      default_address: hasAddress ? address : undefined,
    }),
  };
}

const answersIn = (values: FieldValue[] = []) => values.filter(({ value }) => value);

/** Whether an existing client has the name and contacts that were sent. */
export const isSameClient = (client: Client, sent: ClientValues) =>
  (["surname", "name", "middlename", "email"] as const).every((part) => textOf(client[part]) === textOf(sent[part])) &&
  phoneInternationalFormat(digitsOf(client.phone ?? "")) === phoneInternationalFormat(digitsOf(sent.phone ?? ""));

const textOf = (value?: string | null) => (value ?? "").trim().toLowerCase();
