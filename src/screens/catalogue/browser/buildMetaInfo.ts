import { INFINITY_SYMBOL } from "@/data/catalogue/infinitySymbol";
import type { Variant } from "@/data/catalogue/product";

type Figures = Pick<Variant, "price" | "quantity" | "sku">;

/** What a row says about all variants of a product together. */
export function buildMetaInfo(variants: readonly Figures[]) {
  const prices = variants.map(({ price }) => Number.parseFloat(String(price))).filter((price) => !Number.isNaN(price));
  const lowest = Math.min(...prices);
  const highest = Math.max(...prices);
  const isUnlimited = variants.some(({ quantity }) => quantity === null);

  return {
    price: prices.length ? (lowest === highest ? lowest : `${lowest} - ${highest}`) : undefined,
    quantity: isUnlimited ? INFINITY_SYMBOL : variants.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0),
    itemId: variants.length === 1 ? variants[0]?.sku : undefined,
  };
}
