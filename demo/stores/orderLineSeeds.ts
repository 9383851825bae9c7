import { many } from "../base/collection";
import type { Random } from "../base/random";
import type { Store } from "../base/store";
import type { Product, Variant } from "./goods";
import type { Stage } from "./marketplaceStatuses";
import type { OrderLine } from "./order";
import { lineOf } from "./orderLines";
import { parts, products, variants } from "./products";

type Goods = [Product, Variant, parts: [Product, Variant, number][]][];

/** Returns a function that makes random lines for an order at the given stage. */
export function seedLines(store: Store, random: Random) {
  const goods = goodsOnSale(store);
  const measured = goods.filter(([{ unit }]) => unit !== "pce");
  const [first, ...others] = commentsOf[store.language];

  return (orderId: number, stage: Stage): OrderLine[] => {
    const chosen = many(random.pick([1, 1, 1, 2, 2, 3, 5]), () => {
      const list = measured.length && random.chance(0.03) ? measured : goods;
      const [product, variant, content] = list[random.integer(0, list.length - 1)] ?? [];
      if (!product || !variant) return [];
      const amounts = usualAmounts[product.unit];
      if (amounts) return [lineOf(0, product, variant, random.pick(amounts))];
      if (!content?.length) return [lineOf(0, product, variant, random.pick([1, 1, 1, 2, 4]))];
      // A bundle is ordered as its components.
      return content.map((part) => ({ ...lineOf(0, ...part), bundle_id: product.id }));
    });
    return chosen.flat().map((line, index) => {
      line.id = orderId * 1000 + index + 1;
      if (random.chance(0.03)) line.comment = random.pick([first, ...others]);
      if (line.requires_marking && scanned.has(stage))
        line.marking_codes = many(line.quantity, (piece) => codeOf(line, piece));
      if (!reserved.has(stage)) line.reserved_quantity = 0;
      // Only some of the pieces are reserved.
      else if (line.quantity > 1 && random.chance(0.1)) line.reserved_quantity = 1;
      return line;
    });
  };
}

/** The usual quantities of goods that aren't sold by the piece. */
const usualAmounts: Partial<Record<string, readonly [number, ...number[]]>> = {
  kgm: [0.5, 1.25, 3],
  mtr: [2.5, 0.8, 12],
  ltr: [0.5, 1.5],
  grm: [25, 100],
  set: [1, 2],
};

/** The stages in which goods are reserved for the buyer. */
const reserved = new Set<Stage>(["new", "accepted", "packed"]);
const scanned = new Set<Stage>(["packed", "sent", "received"]);

/** A marking code as scanners read it, with the separator between its parts. */
export const codeOf = ({ id, variant_id }: OrderLine, piece: number) =>
  `010${4_600_000_000_000 + (variant_id ?? 0)}21${(id * 100 + piece).toString(36).toUpperCase().padStart(13, "x")}\u001d93dGVz`;

function goodsOnSale(store: Store): Goods {
  const partsOf = new Map<number, [Product, Variant, number][]>();
  for (const { bundle_id, product_id, variant_id, quantity } of parts.all(store)) {
    const held = partsOf.get(bundle_id) ?? [];
    held.push([products.get(store, product_id), variants.get(store, variant_id), quantity]);
    partsOf.set(bundle_id, held);
  }
  return variants.all(store).flatMap((variant) => {
    const product = products.get(store, variant.product_id);
    const isSold = product.currency_code === store.account.currency_unit;
    return isSold ? [[product, variant, partsOf.get(product.id) ?? []]] : [];
  });
}

const commentsOf = {
  en: ["Without a logo, please", "Engrave on the left", "The buyer will choose the colour on Friday"],
  ru: ["Без логотипа", "Гравировка слева", "Цвет покупатель выберет в пятницу"],
} as const;
