/** An order as the demo services store it: money as numbers, the client by id. */
export interface Order {
  id: number;
  number: number;
  key: string;
  created_at: string;
  currency_code: string;
  items_price: number;
  delivery_price: number;
  total_price: number;
  /** The fee of the payment method; "0.0" if there is none. */
  margin_amount: string;
  archived: boolean;
  custom_status: { permalink: string };
  financial_status: "paid" | "pending";
  payment_gateway_id: number | null;
  payment_title: string;
  delivery_variant_id: number | null;
  delivery_title: string;
  delivery_description: string;
  delivery_info: DeliveryInfo | null;
  delivery_date: string | null;
  delivery_from_hour: number | null;
  delivery_from_minutes: number | null;
  delivery_to_hour: number | null;
  delivery_to_minutes: number | null;
  comment: string;
  manager_comment: string;
  responsible_user_id: number | null;
  client_id: number | null;
  shipping_address: ShippingAddress;
  fields_values: FieldValue[];
  discounts: Discount[];
  /** The sum of all discounts. */
  discount: number;
  order_lines: OrderLine[];
  /** Absent until the order is changed: until then `orderHistory.ts` makes up a history that fits its status. */
  order_changes?: OrderChange[];
  first_source: string;
  first_referer: string;
  source: string;
  referer: string;
  sales_channel_id: number;
  external_service: "ozon" | "wildberries" | null;
  external_status: { permalink: string; title: string } | null;
  external_id: string | null;
  fulfillment_strategy: "fbo" | "fbs" | "dbs" | null;
  fulfillment_orders_supply_id: number | null;
  /** Fields that are left out of the answer, as if they were lost. */
  missing?: (keyof Order)[];
}

export interface OrderChange {
  id: number;
  created_at: string;
  full_description: string;
}

export interface OrderLine {
  id: number;
  product_id: number | null;
  variant_id: number | null;
  bundle_id: number | null;
  sku: string;
  title: string;
  quantity: number;
  reserved_quantity: number;
  sale_price: number;
  total_price: number;
  weight: string;
  dimensions: string | null;
  unit: string;
  requires_marking: boolean;
  marking_codes: string[];
  comment: string;
}

export interface Discount {
  id: number;
  /** 1 is a percentage, 2 an amount. */
  type_id: number;
  discount: number;
  amount: number;
  percent: number;
  description: string;
}

export interface FieldValue {
  id: number;
  field_id: number;
  value: string | null;
}

export interface DeliveryInfo {
  title?: string;
  price?: number;
  [field: string]: unknown;
}

export interface ShippingAddress {
  name: string;
  surname: string;
  middlename: string;
  phone: string;
  country: string;
  full_locality_name: string;
  zip: string;
  address: string;
  street: string;
  house: string;
  flat: string;
  kladr_json: unknown;
  address_for_gis: string;
  location: { kladr_code: string } | null;
  /** Whether the address service knows the place. */
  location_valid: boolean;
  /** No delivery, so no address is needed. */
  no_delivery?: boolean;
  fields_values: FieldValue[];
}
