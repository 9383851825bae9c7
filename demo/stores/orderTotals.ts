/*
 * Fills in an order's derived sums in place: the line totals first, then the price of the goods,
 * the discounts, the payment method's margin and the grand total. Each sum is built from earlier
 * ones, so the steps can't be reordered.
 */
import type { Store } from "../base/store";
import { paymentGateways } from "./dictionaries";
import type { Order } from "./order";

const percentage = 1;

/** Computes the sums of an order from its lines, discounts, delivery and payment method. */
export function settleTotals(store: Store, order: Order) {
  for (const line of order.order_lines) line.total_price = money(line.sale_price * line.quantity);
  order.items_price = money(order.order_lines.reduce((sum, { total_price }) => sum + total_price, 0));
  for (const discount of order.discounts) {
    const isPercentage = discount.type_id === percentage;
    // Percentages are taken from the undiscounted price, so they don't compound: 10% and 5% of 200
    // give 20 and 10.
    discount.amount = money(isPercentage ? (order.items_price * discount.discount) / 100 : discount.discount);
    discount.percent = isPercentage ? discount.discount : 0;
  }
  order.discount = money(order.discounts.reduce((sum, { amount }) => sum + amount, 0));
  // Discounts larger than the goods' price bring it to zero, and delivery is still charged.
  const goods = Math.max(0, order.items_price - order.discount);
  const margin = money((goods * marginOf(store, order.payment_gateway_id)) / 100);
  order.margin_amount = margin ? margin.toFixed(2) : "0.0";
  order.total_price = money(goods + order.delivery_price + margin);
}

const marginOf = (store: Store, gatewayId: number | null) =>
  Number(paymentGateways.find(store, gatewayId)?.margin ?? 0);

const money = (value: number) => Math.round(value * 100) / 100;
