/** Money and other decimals come as numbers or as texts. */
export type Decimal = number | string;

export interface FieldValue {
  id?: number;
  field_id: number;
  value: string | null;
}

export interface OrderLine {
  id: number;
  product_id: number | null;
  variant_id: number | null;
  bundle_id?: number | null;
  sku?: string | null;
  title: string;
  quantity: number;
  reserved_quantity?: number;
  sale_price: Decimal;
  /** Of all pieces. */
  total_price?: Decimal;
  weight?: Decimal | null;
  dimensions?: unknown;
  unit?: string | null;
  requires_marking?: boolean;
  marking_codes?: string[];
  comment?: string | null;
}

export interface Discount {
  id?: number;
  /** 1 is a percentage, 2 an amount. */
  type_id: number;
  discount: Decimal;
  amount?: Decimal;
  percent?: Decimal;
  description?: string;
}

export interface OrderOutlet {
  external_id?: string;
  title?: string;
  description?: string;
  address?: string;
  [field: string]: unknown;
}

export interface DeliveryInfo {
  title?: string | null;
  description?: string | null;
  price?: Decimal | null;
  delivery_interval?: { description?: string | null } | null;
  outlet?: OrderOutlet | null;
  [field: string]: unknown;
}

export interface ShippingAddress {
  name?: string | null;
  surname?: string | null;
  middlename?: string | null;
  phone?: string | null;
  country?: string | null;
  full_locality_name?: string | null;
  zip?: string | null;
  kladr_json?: unknown;
  address_for_gis?: string | null;
  location?: { kladr_code?: string | null } | null;
  location_valid?: boolean;
  fields_values?: FieldValue[];
  [field: string]: unknown;
}

export interface Order {
  id: number;
  number: number;
  key: string;
  created_at: string;
  currency_code: string;
  total_price: Decimal;
  items_price: Decimal;
  margin_amount?: string;
  archived: boolean;
  custom_status: { permalink: string } | null;
  financial_status: "paid" | "pending";
  payment_gateway_id: number | null;
  payment_title?: string | null;
  delivery_variant_id: number | null;
  delivery_title?: string | null;
  delivery_description?: string | null;
  delivery_price?: Decimal | null;
  delivery_info?: DeliveryInfo | null;
  delivery_date?: string | null;
  delivery_from_hour?: number | null;
  delivery_from_minutes?: number | null;
  delivery_to_hour?: number | null;
  delivery_to_minutes?: number | null;
  comment?: string | null;
  manager_comment?: string | null;
  responsible_user_id: number | null;
  client: {
    id: number;
    email?: string | null;
    name?: string;
    surname?: string;
    middlename?: string;
    phone?: string;
  } | null;
  shipping_address?: ShippingAddress | null;
  fields_values?: FieldValue[];
  discounts?: Discount[];
  /** What the discounts take off together. */
  discount?: Decimal | null;
  order_lines?: OrderLine[];
  order_changes?: { id: number; created_at: string; full_description: string }[];
  first_source?: string | null;
  first_referer?: string | null;
  source?: string | null;
  referer?: string | null;
  sales_channel_id?: number | null;
  /** The marketplace that the order came from; null is the store's own site. */
  external_service?: string | null;
  external_status?: { permalink: string; title: string } | null;
  external_id?: string | null;
  fulfillment_strategy?: string | null;
  fulfillment_orders_supply_id?: number | null;
  fulfillment_status?: string | null;
  margin?: Decimal | null;
}

/** Changes of an order as the store takes them; nested parts stand under names that end in "_attributes". */
export type OrderChanges = Partial<
  Pick<
    Order,
    | "comment"
    | "manager_comment"
    | "delivery_date"
    | "delivery_from_hour"
    | "delivery_from_minutes"
    | "delivery_to_hour"
    | "delivery_to_minutes"
    | "delivery_price"
    | "delivery_variant_id"
    | "payment_gateway_id"
    | "responsible_user_id"
    | "fulfillment_status"
  >
> & {
  financial_status?: Order["financial_status"] | null;
  custom_status_permalink?: string | null;
  coupon?: string;
  order_lines_attributes?: (Partial<OrderLine> & { _destroy?: boolean })[];
  discounts_attributes?: (Partial<Discount> & { _destroy?: boolean })[];
  fields_values_attributes?: FieldValue[];
  shipping_address_attributes?: ShippingAddress & { fields_values_attributes?: FieldValue[] };
  delivery_info_attributes?: DeliveryInfo | string | null;
  client?: object | null;
  not_create_discounts?: boolean;
  force_location?: boolean;
};

/** An order that is not saved yet: as the store worked it out last, with the user's changes over it. */
export type UnsavedOrder = Omit<Partial<Order>, keyof OrderChanges> & OrderChanges;
