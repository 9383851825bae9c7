import type { StockCurrency } from "@/core/dictionaries";
import { useTypeSelector } from "@/core/state";
import type { Product } from "@/data/catalogue/product";
import { siteCurrencySelector, stockCurrenciesSelector } from "@/data/dictionarySelectors";
import type { Decimal } from "@/data/orders/order";
import { getSymbol } from "@/texts/currency";

/** Returns a function that formats a product's prices in the site's currency; undefined if it is the product's own. */
export function useSitePrice({ currency_code }: Pick<Product, "currency_code">) {
  const site = useTypeSelector(siteCurrencySelector);
  const currency = useTypeSelector(stockCurrenciesSelector).find(({ code }) => code === currency_code);
  if (!site || site === currency?.code) return undefined;
  return (price?: Decimal | null) => `${convert(price, currency) ?? "-"} ${getSymbol(site)}`;
}

/** Converts a price to the site's currency. Returns it unchanged if the price or the rate isn't a number. */
export function convert(price?: Decimal | null, currency?: Pick<StockCurrency, "exchange_rate">) {
  const sum = Number(price) * Number(currency?.exchange_rate ?? 1);
  return price && !Number.isNaN(sum) ? sum.toFixed(1) : price;
}
