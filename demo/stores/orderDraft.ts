import { suggestionOf, towns } from "../addresses/towns";
import type { Store } from "../base/store";
import type { Order } from "./order";
import { addDiscount, applyChanges, type OrderChanges } from "./orderChanges";
import { settleTotals } from "./orderTotals";
import { blankAddress } from "./shippingAddress";

/** A new, unsaved order, made of the changes. */
export function draftOrder(store: Store, changes: OrderChanges): Order {
  const order = blankOrder(store);
  applyChanges(store, order, changes.force_location ? { ...changes, ...nearAddress(store) } : changes);
  const pieces = order.order_lines.reduce((sum, { quantity }) => sum + quantity, 0);
  if (pieces >= 5 && !changes.not_create_discounts) {
    const description = store.language === "en" ? "For five and more" : "За пять и больше";
    addDiscount(order, { type_id: 1, discount: 5, description });
    settleTotals(store, order);
  }
  return order;
}

/** An address in the town where most buyers of the store live. */
function nearAddress({ account, language }: Store): OrderChanges {
  const country = account.currency_unit === "KZT" ? "KZ" : "RU";
  const [town = towns[0]] = towns.filter((one) => one.country === country);
  const place = suggestionOf(town, language);
  return {
    shipping_address_attributes: { country, full_locality_name: place.result, zip: place.zip, kladr_json: place },
  };
}

const blankOrder = ({ account }: Store): Order => ({
  id: 0,
  number: 0,
  key: "",
  created_at: "",
  currency_code: account.currency_unit,
  items_price: 0,
  delivery_price: 0,
  total_price: 0,
  margin_amount: "0.0",
  archived: false,
  custom_status: { permalink: "new" },
  financial_status: "pending",
  payment_gateway_id: null,
  payment_title: "",
  delivery_variant_id: null,
  delivery_title: "",
  delivery_description: "",
  delivery_info: null,
  delivery_date: null,
  delivery_from_hour: null,
  delivery_from_minutes: null,
  delivery_to_hour: null,
  delivery_to_minutes: null,
  comment: "",
  manager_comment: "",
  responsible_user_id: null,
  client_id: null,
  shipping_address: blankAddress(),
  fields_values: [],
  discounts: [],
  discount: 0,
  order_lines: [],
  order_changes: [],
  first_source: "",
  first_referer: "",
  source: "",
  referer: "",
  sales_channel_id: -1,
  external_service: null,
  external_status: null,
  external_id: null,
  fulfillment_strategy: null,
  fulfillment_orders_supply_id: null,
});
