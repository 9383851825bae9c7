import type { DeliveryVariant } from "@/core/dictionaries";
import type { Address, AddressChanges } from "../addresses/address";
import type { Client } from "../clients/client";
import type { FieldValue } from "../fields";

/** The server sends money and other decimals as numbers or as strings. */
export type Decimal = number | string;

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
  /** The price of all pieces. */
  total_price?: Decimal;
  weight?: Decimal | null;
  dimensions?: string | null;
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

/** The chosen pick-up point. */
interface OrderOutlet {
  /** A random id, made by the app at each choice. */
  id?: string;
  /** The id that the store or the delivery service uses. */
  external_id?: number | string;
  source_id?: number | string;
  /** "shop_outlet" for the store's own places. */
  type?: string;
  title?: string | null;
  /** HTML if it comes from a delivery service. */
  description?: string | null;
  address?: string | null;
  latitude?: Decimal | null;
  longitude?: Decimal | null;
  phones?: string[] | null;
  payment_method?: string[] | null;
}

/** The chosen delivery method with its details. */
export interface DeliveryInfo {
  delivery_variant_id?: DeliveryVariant["id"] | null;
  title?: string | null;
  description?: string | null;
  price?: Decimal | null;
  delivery_interval?: { description?: string | null } | null;
  outlet?: OrderOutlet | null;
  shipping_company?: string;
  shipping_company_handle?: string;
  tariff_id?: number | string;
  fields_values?: FieldValue[];
  errors?: string[];
  warnings?: string[];
}

/** The recipient and their address. */
export interface ShippingAddress extends Address {
  name?: string | null;
  surname?: string | null;
  middlename?: string | null;
  phone?: string | null;
  /** No delivery, so no address is needed. */
  no_delivery?: boolean;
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
  /** Often only the id and the contact details; null once deleted. */
  client: Client | null;
  shipping_address?: ShippingAddress | null;
  fields_values?: FieldValue[];
  discounts?: Discount[];
  /** The sum of all discounts. */
  discount?: Decimal | null;
  order_lines?: OrderLine[];
  order_changes?: { id: number; created_at: string; full_description: string }[];
  first_source?: string | null;
  first_referer?: string | null;
  source?: string | null;
  referer?: string | null;
  sales_channel_id?: number | null;
  /** The marketplace that the order came from; null for the store's own site. */
  external_service?: string | null;
  external_status?: { permalink: string; title: string } | null;
  external_id?: string | null;
  fulfillment_strategy?: string | null;
  fulfillment_orders_supply_id?: number | null;
  fulfillment_status?: string | null;
  margin?: Decimal | null;
}

/** Changes of an order as the server takes them. The names of nested parts end in "_attributes". */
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
  order_lines_attributes?: LineChange[];
  discounts_attributes?: DiscountChange[];
  fields_values_attributes?: FieldValue[];
  shipping_address_attributes?: AddressChanges<ShippingAddress>;
  /** A pick-up point is sent as a JSON string. */
  delivery_info_attributes?: DeliveryInfo | string | null;
  client?: Partial<Client> | null;
  not_create_discounts?: boolean;
  force_location?: boolean;
};

/** A line or discount. Without an id it is a new one. */
type PartChanges<Part> = Partial<Omit<Part, "id">> & { id?: number | null; _destroy?: boolean };

/** An empty price or quantity is null. */
export type LineChange = Omit<PartChanges<OrderLine>, "sale_price" | "quantity"> & {
  sale_price?: Decimal | null;
  quantity?: number | null;
};
export type DiscountChange = PartChanges<Discount>;

/** An order that isn't saved yet: the server's last calculation with the user's changes. */
export type UnsavedOrder = Omit<Partial<Order>, keyof OrderChanges> & OrderChanges;
