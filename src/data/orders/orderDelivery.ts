import type { DeliveryVariant } from "@/core/dictionaries";
import { asList, createThunk } from "@/core/requests/requests";
import type { FieldValue } from "../fields";
import type { Decimal, DeliveryInfo, Order, OrderLine, UnsavedOrder } from "./order";

/** A way in which an order can be delivered. */
export interface DeliveryOffer {
  id: DeliveryVariant["id"];
  title: string;
  type: string;
  position: number;
  price: Decimal | null;
  /** What goes into the order when the offer is chosen. */
  delivery_info?: DeliveryInfo | null;
  /** Where the delivery service itself works out its prices. */
  external_url?: string | null;
  /** Only "v2" can be asked for prices. */
  api_version?: string | null;
}

/** One of the store's own places. */
export interface ShopOutlet {
  id: number | string;
  /** The first text is shown. */
  title_translations: string[];
  description_translations: string[];
  address: string;
  price: Decimal | null;
  latitude: Decimal | null;
  longitude: Decimal | null;
}

/** A place of a delivery service. */
export interface ServicePoint {
  id: number | string;
  source_id: number | string;
  type: string;
  title: string;
  description?: string | null;
  address: string;
  phones?: string[] | null;
  payment_method?: string[] | null;
  latitude: Decimal | null;
  longitude: Decimal | null;
  shipping_company: string;
  shipping_company_handle: string;
  price: Decimal | null;
  tariffs?: DeliveryTariff[];
}

export interface DeliveryTariff {
  id: number | string;
  title: string;
  price: Decimal;
  delivery_interval?: DeliveryInfo["delivery_interval"];
  fields_values?: FieldValue[];
}

/** The ways of delivery that fit an order that is not saved yet. */
export const [getDeliveryMethods] = createThunk<UnsavedOrder, DeliveryOffer[]>(
  "index/deliveryVariants",
  (order) => ({
    url: "~orders/delivery_variants.json",
    method: "POST",
    data: { order },
  }),
  asList,
);

/** What a delivery service outside the platform asks for an order. It must not see the store's token. */
export const [getExternalPrice] = createThunk<{ url: string; data: ExternalPriceQuestion }, DeliveryInfo[]>(
  "show/deliveryPrices",
  ({ url, data }) => ({ url, method: "POST", data, meta: { skipToast: true } }),
  asList,
);

interface ExternalPriceQuestion {
  order: Pick<Order, "order_lines" | "shipping_address" | "items_price"> & {
    total_weight: number;
    account_id: number | undefined;
  };
}

export const [getPickUpSources] = createThunk<PickUpQuestion, (ShopOutlet | ServicePoint)[]>(
  "index/sources",
  (order) => ({ url: "~orders/delivery_sources.json", method: "PUT", data: { order } }),
  asList,
);

interface PickUpQuestion {
  shipping_address_attributes: Order["shipping_address"];
  order_lines_attributes: Partial<
    Pick<OrderLine, "quantity" | "variant_id" | "product_id" | "sale_price" | "dimensions" | "weight">
  >[];
  delivery_variant_id: Order["delivery_variant_id"];
}
