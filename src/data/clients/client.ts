import type { Address, AddressChanges } from "../addresses/address";
import type { FieldValue } from "../fields";
import type { Decimal } from "../orders/order";
import type { ClientTag } from "./clientTags";

/**
 * Someone who buys in the store. The store's own system fields for its clients stand beside these, each under the
 * `system_name` of its field.
 */
export interface Client {
  id: number;
  name?: string | null;
  surname?: string | null;
  middlename?: string | null;
  /** Whom to ask for in a firm. */
  contact_name?: string | null;
  phone?: string | null;
  email?: string | null;
  /** "Client::Individual" or another of the client types. */
  type?: string;
  /** Has an account on the store's site. */
  registered?: boolean;
  consent_to_personal_data?: boolean;
  orders_count?: number;
  /** What the client's orders come to. */
  turnover?: Decimal;
  bonus_points?: Decimal;
  default_address?: Address | null;
  fields_values?: FieldValue[];
  client_tags?: ClientTag[];
}

/** A client as the store takes it; nested parts stand under names that end in "_attributes". */
export type ClientChanges = Partial<Client> & {
  fields_values_attributes?: FieldValue[];
  default_address_attributes?: AddressChanges;
};
