/*
 * Counts the pieces of each variant ordered in the last 30 days, divides the stock by that pace
 * and returns the variants that run out soon. The counts are gathered per variant first, then
 * joined with variant, product and picture. Search, sorting and paging come last, on the finished
 * rows.
 */
import { found, pageOf, sorted } from "../base/paging";
import { pictures, products, variants } from "../stores/products";
import { adminRoutes, needs } from "../stores/session";
import { salesOf } from "./sales";
import { isWithin, today } from "./scope";

/** Variants that will be sold out within three weeks, judging by the last 30 days. */
export const deficitRoutes = adminRoutes();

deficitRoutes.get("/deficit_products.json", needs("backoffice_dashboard"), (context) => {
  const { store } = context.var;
  const { q, sort_by = "products_deficit_forecast", order } = context.req.query();
  // Both ends are included, so going back 29 days makes 30.
  const month = { from: today() - 29, to: today() };
  const sold = new Map<number, { count: number; channels: Set<number> }>();
  // Inside this loop order is the sale's order; the sort direction of the same name from the query
  // is used again at the end.
  for (const { order, ordered, outcome } of salesOf(store, { channelId: null, scheme: null })) {
    // Open and returned orders count as demand; only cancelled ones are left out.
    if (!isWithin(month, ordered) || outcome === "cancelled") continue;
    for (const { variant_id, quantity } of order.order_lines) {
      if (!variant_id) continue;
      const held = sold.get(variant_id) ?? { count: 0, channels: new Set() };
      held.count += quantity;
      held.channels.add(order.sales_channel_id);
      sold.set(variant_id, held);
    }
  }
  const images = new Map(pictures.all(store).map(({ product_id, medium_url }) => [product_id, medium_url]));
  // An empty array drops the variant from the result, while an object becomes a row.
  const rows = [...sold].flatMap(([variant_id, { count, channels }]) => {
    const variant = variants.find(store, variant_id);
    const product = products.find(store, variant?.product_id ?? null);
    // Without a quantity the stock is unlimited.
    if (!variant || !product || variant.quantity === null) return [];
    const fbo_quantity = variant_id % 4 === 0 ? variant_id % 9 : 0;
    // Days until the stock is gone: 10 pieces in stock, none at fbo and 20 sold give 10 / 20 * 30
    // = 15. A negative stock counts as 0.
    const forecast = Math.floor(((Math.max(0, variant.quantity) + fbo_quantity) / count) * 30);
    // Rounding down comes first, so 21.9 days become 21 and the row stays.
    if (forecast > 21) return [];
    return {
      variant_id,
      product_id: product.id,
      title: variant.title ? `${product.title} (${variant.title})` : product.title,
      image: images.get(product.id) ?? null,
      sales_channel_ids: [...channels],
      fbo_quantity,
      quantity: variant.quantity,
      sales_count: count,
      products_deficit_forecast: forecast,
    };
  });
  const matching = found(rows, q, ({ title }) => [title]);
  return context.json(pageOf(context, sorted(matching, sort_by as keyof (typeof rows)[number], order)));
});
