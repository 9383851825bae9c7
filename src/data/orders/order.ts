import type { DeliveryVariant } from "@/core/dictionaries";
import type { Address, AddressChanges } from "../addresses/address";
import type { Client } from "../clients/client";
import type { FieldValue } from "../fields";

/** Money and other decimals come as numbers or as texts. */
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
  /** Of all pieces. */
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

/** The pick-up point that was chosen for an order. */
interface OrderOutlet {
  /** Made up here at each choice. */
  id?: string;
  /** What the store or the delivery service calls it. */
  external_id?: number | string;
  source_id?: number | string;
  /** "shop_outlet" is one of the store's own places. */
  type?: string;
  title?: string | null;
  /** HTML where a delivery service wrote it. */
  description?: string | null;
  address?: string | null;
  latitude?: Decimal | null;
  longitude?: Decimal | null;
  phones?: string[] | null;
  payment_method?: string[] | null;
}

/** How an order is delivered, as it was chosen. */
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

/** Who gets an order, and where. */
export interface ShippingAddress extends Address {
  name?: string | null;
  surname?: string | null;
  middlename?: string | null;
  phone?: string | null;
  /** Nothing has to be brought anywhere. */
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
  /** Often only the id and how to reach them; null once deleted. */
  client: Client | null;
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
  order_lines_attributes?: LineChange[];
  discounts_attributes?: DiscountChange[];
  fields_values_attributes?: FieldValue[];
  shipping_address_attributes?: AddressChanges<ShippingAddress>;
  /** A pick-up point goes as JSON text. */
  delivery_info_attributes?: DeliveryInfo | string | null;
  client?: Partial<Client> | null;
  not_create_discounts?: boolean;
  force_location?: boolean;
};

/** A line or discount; without an id it is a new one. */
type PartChanges<Part> = Partial<Omit<Part, "id">> & { id?: number | null; _destroy?: boolean };

/** A price or quantity that was left empty is null. */
export type LineChange = Omit<PartChanges<OrderLine>, "sale_price" | "quantity"> & {
  sale_price?: Decimal | null;
  quantity?: number | null;
};
export type DiscountChange = PartChanges<Discount>;

/** An order that is not saved yet: as the store worked it out last, with the user's changes over it. */
export type UnsavedOrder = Omit<Partial<Order>, keyof OrderChanges> & OrderChanges;
