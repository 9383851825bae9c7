import type { Field } from "@/core/dictionaries";
import { CLIENT_INDIVIDUAL } from "./clients/clientKinds";

/** The value of one of the store's additional fields in a record. */
export interface FieldValue {
  /** Missing until the server has saved it. */
  id?: number | null;
  field_id: Field["id"];
  value: string | null;
}

// Types of the store's additional fields.
export const DATE_FIELD = "Field::DateField";
export const TEXT_FIELD = "Field::TextField";
export const TEXT_AREA = "Field::TextArea";
export const SELECT_FIELD = "Field::Select";
export const CHECKBOX_FIELD = "Field::Checkbox";
export const DELIVERY_FIELD = "Field::Delivery";

/** The types that the app can show. */
export const AVAILABLE_FIELDS: string[] = [
  DATE_FIELD,
  TEXT_FIELD,
  TEXT_AREA,
  SELECT_FIELD,
  CHECKBOX_FIELD,
  DELIVERY_FIELD,
];

// Types of the client form's own fields.
export const SYSTEM_OBLIGATORY_TEXT = "Field::ObligatoryTextField";
export const SYSTEM_TEXT_FIELD = "Field::SystemTextField";
export const SYSTEM_TEXT_AREA = "Field::SystemTextArea";
export const SYSTEM_CHECKBOX_FIELD = "Field::SystemCheckbox";
export const SYSTEM_PHONE_FIELD = "Field::Phone";

// A field's `destiny` is the kind of record that it belongs to.
export const ADDRESS_DESTINY = 1;
export const CLIENT_INDIVIDUAL_DESTINY = 2;
export const ORDER_DESTINY = 3;
export const CLIENT_YURIDICAL_DESTINY = 5;
export const ALL_CLIENTS_DESTINY = 6;

export const getClientDestiny = (clientKind?: string | null) =>
  clientKind === CLIENT_INDIVIDUAL ? CLIENT_INDIVIDUAL_DESTINY : CLIENT_YURIDICAL_DESTINY;
