import { lines } from "../help";

/** Who stores and delivers what is sold on a marketplace. */
export const salesSchemes = [
  "<b>FBO (Fulfillment by Operator)</b> — your products are stored at the marketplace’s warehouse and sent to the customer when an order comes in. When the stock runs out, sales stop.",
  "<b>FBS (Fulfillment by Seller)</b> — your products are stored at your own warehouse. When an order comes in, you hand it over to the marketplace’s warehouse for delivery.",
  "<b>DBS (Delivery by Seller)</b> — your products are stored at your own warehouse, and you deliver them to the customer yourself.",
];

/** The three ways to grade products; sales are counted in the given currency. */
export function productClasses(currency?: string): string[] {
  return [
    lines(
      "<b>₽₽₽ analysis</b> shows how profitable your products are, based on marginality:",
      "<green>₽₽₽</green> — the most profitable products, they bring 70–80% of the total marginality",
      "<green>₽₽</green> — products of average profitability, they bring 15–25%",
      "<green>₽</green> — the least profitable products, only 5–10%",
      "<red>–₽</red> — products that lose money",
    ),
    lines(
      `<b>ABC analysis</b> shows how well your products sell, based on sales${currency ? ` in ${currency}` : ""}:`,
      "<green>A</green> — the products that sell best, they bring 70–80% of sales",
      "<orange>B</orange> — products with average sales, they bring 15–25%",
      "<red>C</red> — products that sell less, only 5–10%",
    ),
    lines(
      "<b>XYZ analysis</b> shows how steady demand and turnover are:",
      "<green>X</green> — steady demand and stable sales all year round",
      "<orange>Y</orange> — demand that changes a little with the season",
      "<red>Z</red> — irregular demand: products that are bought now and then",
    ),
  ];
}
