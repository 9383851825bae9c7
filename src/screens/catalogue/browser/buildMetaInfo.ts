import { INFINITY_SYMBOL } from "@/data/catalogue/infinitySymbol";
import type { Variant } from "@/data/catalogue/product";

type Figures = Pick<Variant, "price" | "quantity" | "sku">;

/** The price range, total stock and item id that a product's row shows. */
export function buildMetaInfo(variants: readonly Figures[]) {
  const prices = variants.map(({ price }) => Number.parseFloat(String(price))).filter((price) => !Number.isNaN(price));
  const lowest = Math.min(...prices);
  const highest = Math.max(...prices);
  const isUnlimited = variants.some(({ quantity }) => quantity === null);
  const inStock = variants.reduce((sum, { quantity }) => sum + Number(quantity ?? 0), 0);

  return {
    price: prices.length ? (lowest === highest ? lowest : `${lowest} - ${highest}`) : undefined,
    // Rounded to thousandths, since adding fractions is inexact.
    quantity: isUnlimited ? INFINITY_SYMBOL : Number(inStock.toFixed(3)),
    itemId: variants.length === 1 ? variants[0]?.sku : undefined,
  };
}
