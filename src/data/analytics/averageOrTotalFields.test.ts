import { getProductAnalyticsSorts, ProductAnalyticsSort } from "../filters/productAnalyticsFilter";
import { replaceTotalOrAveragePrefix, toProductInAnalyticsField, toVisibleFields } from "./averageOrTotalFields";

test("a total and its average are shown as one column", () => {
  const fields = toVisibleFields(Object.values(ProductAnalyticsSort));
  expect(fields).toHaveLength(19);
  expect(fields.slice(0, 4)).toEqual(["marginality", "costs", "cost_price", "delivered_orders_total"]);
  expect(fields.at(-1)).toBe("penalties");
});

test("a column reads the total or the average", () => {
  expect(toProductInAnalyticsField("margin", 0)).toBe("margin_total");
  expect(toProductInAnalyticsField("margin", 1)).toBe("margin_average");
  expect(toProductInAnalyticsField("delivered_orders_total", 1)).toBe("delivered_orders_total");
  expect(replaceTotalOrAveragePrefix("reverse_delivery_average", 0)).toBe("reverse_delivery_total");
});

test("sort options name the currency and sort by the total or the average", () => {
  const sorts = getProductAnalyticsSorts(1, "€");
  expect(sorts).toContainEqual({ id: "costs_average", title: "Amount of expenses" });
  expect(sorts).toContainEqual({ id: "delivered_orders_total", title: "Sales €" });
  expect(sorts).toContainEqual({ id: "delivered_orders_average", title: "Average check" });
});
