import type { Address, AddressChanges } from "../addresses/address";
import type { FieldValue } from "../fields";
import type { Decimal } from "../orders/order";
import type { ClientTag } from "./clientTags";

/** A client of the store. The store's system fields for clients are further keys, named by their `system_name`. */
export interface Client {
  id: number;
  name?: string | null;
  surname?: string | null;
  middlename?: string | null;
  /** The contact person of a company. */
  contact_name?: string | null;
  phone?: string | null;
  email?: string | null;
  /** "Client::Individual" or another of the client types. */
  type?: string;
  /** Whether the client has an account on the store's site. */
  registered?: boolean;
  consent_to_personal_data?: boolean;
  orders_count?: number;
  /** The total of the client's orders. */
  turnover?: Decimal;
  bonus_points?: Decimal;
  default_address?: Address | null;
  fields_values?: FieldValue[];
  client_tags?: ClientTag[];
}

/** A client as the server takes it. The names of nested parts end in "_attributes". */
export type ClientChanges = Partial<Client> & {
  fields_values_attributes?: FieldValue[];
  default_address_attributes?: AddressChanges;
};
