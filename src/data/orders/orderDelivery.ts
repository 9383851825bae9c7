import type { DeliveryVariant } from "@/core/dictionaries";
import { asList, createThunk } from "@/core/requests/requests";
import type { FieldValue } from "../fields";
import type { Decimal, DeliveryInfo, Order, OrderLine, UnsavedOrder } from "./order";

/** A delivery method that is offered for an order. */
export interface DeliveryOffer {
  id: DeliveryVariant["id"];
  title: string;
  type: string;
  position: number;
  price: Decimal | null;
  /** The order's `delivery_info` if this offer is chosen. */
  delivery_info?: DeliveryInfo | null;
  /** The URL at which the delivery service computes the price. */
  external_url?: string | null;
  /** The app can request prices only from "v2". */
  api_version?: string | null;
}

/** One of the store's own pick-up points. */
export interface ShopOutlet {
  id: number | string;
  /** The first one is shown. */
  title_translations: string[];
  description_translations: string[];
  address: string;
  price: Decimal | null;
  latitude: Decimal | null;
  longitude: Decimal | null;
}

/** A pick-up point of a delivery service. */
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

/** The delivery methods for an order that isn't saved yet. */
export const [getDeliveryMethods] = createThunk<UnsavedOrder, DeliveryOffer[]>(
  "index/deliveryVariants",
  (order) => ({
    url: "~orders/delivery_variants.json",
    method: "POST",
    onlyAsks: true,
    data: { order },
  }),
  asList,
);

/** The prices of an external delivery service. It must not get the store's token. */
export const [getExternalPrice] = createThunk<{ url: string; data: ExternalPriceQuestion }, DeliveryInfo[]>(
  "show/deliveryPrices",
  ({ url, data }) => ({ url, method: "POST", onlyAsks: true, data, meta: { skipToast: true } }),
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
  (order) => ({ url: "~orders/delivery_sources.json", method: "PUT", onlyAsks: true, data: { order } }),
  asList,
);

interface PickUpQuestion {
  shipping_address_attributes: Order["shipping_address"];
  order_lines_attributes: Partial<
    Pick<OrderLine, "quantity" | "variant_id" | "product_id" | "sale_price" | "dimensions" | "weight">
  >[];
  delivery_variant_id: Order["delivery_variant_id"];
}
