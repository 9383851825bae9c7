import type { StockCurrency } from "@/core/dictionaries";
import type { Product } from "../catalogue/product";
import type { Decimal, Order } from "./order";

/** A product's price in an order's currency. Null without an exchange rate: the unconverted number would be wrong. */
export function convertPrice(
  price: Decimal,
  { currency_code }: Pick<Product, "currency_code">,
  order: Pick<Partial<Order>, "currency_code">,
  currencies: readonly StockCurrency[],
): Decimal | null {
  if (currency_code === order.currency_code) return price;
  const rate = Number(currencies.find(({ code }) => code === currency_code)?.exchange_rate);
  return rate ? Math.round(Number(price) * rate * 100) / 100 : null;
}
