/*
 * Makes the initial products of a store with their variants, pictures and bundle components.
 * `goodsOf` keeps the result for each store, so the work is done once and later calls get the same
 * arrays. `makeGoods` goes through the series and their kinds, then adds the odd products and last
 * marks the newest ones; its inner functions append to four shared lists. All chances come from
 * one generator, so a draw that is added or moved changes the ones after it.
 */
import { createRandom, daysAgo } from "../base/random";
import type { Store } from "../base/store";
import { pictureUrl } from "../site/pictures";
import { assortmentOf, type Kind, seriesOf, shelvesOf } from "./assortment";
import { collections } from "./collections";
import { sellsAlone } from "./dictionaries";
import { optionValues } from "./options";
import { characteristics } from "./properties";

export interface Product {
  id: number;
  title: string;
  permalink: string;
  is_hidden: boolean;
  /**
   * The store's currency, or "PTS" for the product that is paid for with points.
   */
  currency_code: string;
  /**
   * One of the keys of the units in the dictionaries.
   */
  unit: string;
  short_description: string | null;
  description: string | null;
  html_title: string | null;
  meta_keywords: string | null;
  meta_description: string | null;
  /**
   * The collections it was put into directly. Recursive ones above them aren't listed; `shownIn`
   * takes care of those.
   */
  collections_ids: number[];
  option_name_ids: number[];
  characteristic_ids: number[];
  /** Related products. */
  supplementary_ids: number[];
  similar_ids: number[];
  /** The higher, the earlier it comes when the site sorts by weight. */
  sort_weight: number;
  /** The number of sales, for sorting. */
  popularity: number;
  created_at: string;
}

/**
 * What a buyer actually picks. A product without options has a single variant, whose title is
 * null.
 */
export interface Variant {
  id: number;
  product_id: number;
  title: string | null;
  sku: string | null;
  /** Prices are decimal strings. */
  price: string;
  /**
   * Set for a reduced variant, whose product then also belongs to the sale collection.
   */
  old_price: string | null;
  cost_price: string | null;
  /** The prices for other groups of buyers, named by the price kinds. */
  price2: string | null;
  price3: string | null;
  /** Null means unlimited. */
  quantity: number | null;
  weight: string | null;
  dimensions: string | null;
  /**
   * One value for each option of the product, in the order of its `option_name_ids`.
   */
  option_value_ids: number[];
  image_ids: number[];
}

/**
 * Both addresses are the same here, as the pictures are drawn as SVG.
 */
export interface Picture {
  id: number;
  product_id: number;
  /** The place among the pictures of its product. */
  position: number;
  filename: string;
  medium_url: string;
  original_url: string;
}

/** A component of a bundle. */
export interface Part {
  id: number;
  /**
   * The product id of the bundle, not a variant id. The two fields below both point to the
   * component.
   */
  bundle_id: number;
  product_id: number;
  variant_id: number;
  quantity: number;
}

/**
 * Gives whole numbers a decimal place: 350 becomes "350.0", while 0.4 stays "0.4".
 */
export const decimal = (value: number) => (Number.isInteger(value) ? `${value}.0` : String(value));

/** The initial catalogue of a store: each kind of product in each series, and a few odd ones. */
export function goodsOf(store: Store) {
  // The lists are handed out themselves, not as copies, so a change made by one caller is seen by
  // the others.
  const held = made.get(store);
  if (held) return held;
  const goods = makeGoods(store);
  made.set(store, goods);
  return goods;
}

// Products, variants and pictures are separate collections, but are made together: the first one asked for makes all.
const made = new WeakMap<Store, ReturnType<typeof makeGoods>>();

function makeGoods(store: Store) {
  const random = createRandom(`${store.account.id} goods`);
  const text = (english: string, russian: string) => (store.language === "en" ? english : russian);
  const shelves = shelvesOf(store);
  // Collections are found by title, which works because both modules take the titles from the same
  // assortment and shelves. If two had the same title, the later one would win.
  const collectionIds = new Map(collections.all(store).map(({ id, title }) => [title, id]));
  // Titles without a collection are dropped silently, so the result can be shorter than the
  // arguments or empty.
  const idsOf = (...titles: string[]) => titles.flatMap((title) => collectionIds.get(title) ?? []);
  const options = optionValues.all(store);
  const description = text(
    "<p>Made in small batches, so that each one is a little different.</p><ul><li>Food-safe</li><li><b>Two years</b> of warranty</li></ul>",
    "<p>Собираем небольшими партиями и проверяем каждый экземпляр.</p><ul><li>Тёплый свет</li><li>Гарантия <b>два года</b></li></ul>",
  );
  const shortDescriptions = [
    null,
    text("<p>Fits into both hands</p>", "<p>Тёплый свет, тихий вечер</p>"),
    text("<p>Glazed by hand, <b>dishwasher-safe</b></p>", "<p>Ручная сборка, <b>диммер</b> в комплекте</p>"),
  ] as const;
  const allCharacteristics = characteristics.all(store);

  // Ids are the length of a list plus one, so nothing may be taken out of these lists while they
  // are being filled.
  const products: Product[] = [];
  const variants: Variant[] = [];
  const pictures: Picture[] = [];
  const parts: Part[] = [];

  const categories = Object.values(assortmentOf(store)).flatMap((group) => Object.entries(group));
  for (const series of seriesOf(store)) {
    // Finds the components of bundles by title. It is new for each series, so a bundle is made up
    // of goods from its own series.
    const ofSeries = new Map<string, Variant>();
    for (const [category, kinds] of categories) {
      for (const kind of kinds) ofSeries.set(kind.title, addOfSeries(kind, category, series));
    }
    // A second pass, because a bundle may contain a kind that comes later in the assortment and
    // wouldn't exist yet in the first.
    for (const { title, parts: content = {} } of categories.flatMap(([, kinds]) => kinds)) {
      for (const [part, quantity] of Object.entries(content))
        addPart(ofSeries.get(title), ofSeries.get(part), quantity);
    }
  }
  addSpecial();
  // The odd products were added last, so they are among these hundred. With fewer products, all
  // are taken.
  for (const product of products.slice(-100)) product.collections_ids.push(...idsOf(shelves.latest));
  return { products, variants, pictures, parts };

  // Returns the variant that stands for this kind in a bundle: the single one or the first of
  // several.
  function addOfSeries(kind: Kind, category: string, series: string): Variant {
    const name = text(`“${series}”`, `«${series}»`);
    // The series goes before the first comma: "Mug, large" in the series "Sky" becomes "Mug “Sky”,
    // large". Without a comma it goes to the end.
    const product = addProduct(kind.title.replace(/^[^,]+/, `$& ${name}`), {
      collections_ids: idsOf(category, series),
    });
    // Bundles take this way without a draw and so have a single variant.
    if (kind.parts || random.chance(0.75)) {
      // The second chance applies to what the first leaves: 4% have no picture, 0.96 × 15% = 14.4%
      // have several and 81.6% have one.
      const count = random.chance(0.04) ? 0 : random.chance(0.15) ? random.integer(2, 6) : 1;
      addPictures(product, kind.picture, count);
      return addVariant(product, kind.price);
    }
    const colours = options.filter(({ option_name_id }) => option_name_id === 1).slice(0, random.integer(2, 4));
    const sizes = random.chance(0.2) ? options.filter(({ option_name_id }) => option_name_id === 2) : [];
    // One picture for each colour, in the same order, so that the index of a colour also finds its
    // picture below.
    const image_ids = addPictures(product, kind.picture, colours.length);
    product.option_name_ids = sizes.length ? [1, 2] : [1];
    // Without sizes, the list with one undefined keeps a single variant per colour. Each further
    // size costs a tenth of the base price more: 350, 385, 420.
    const [first] = colours.flatMap((colour, index) =>
      (sizes.length ? sizes : [undefined]).map((size, step) =>
        addVariant(product, Math.round(kind.price * (1 + step / 10)), {
          title: [colour.title, size?.title].filter(Boolean).join(", "),
          option_value_ids: size ? [colour.id, size.id] : [colour.id],
          image_ids: image_ids.slice(index, index + 1),
        }),
      ),
    );
    // Without any colours there would be no variant, so a plain one is added.
    return first ?? addVariant(product, kind.price);
  }

  /** Odd products are in one category, where they are easy to find. */
  function addSpecial() {
    const long = addProduct(
      text(
        "Extraordinarily large hand-thrown stoneware mug with a lid, a saucer, a wooden spoon and your name in gold",
        "Необыкновенно большая настольная лампа с регулируемой высотой, вышитым абажуром и гравировкой на подставке",
      ),
      {
        short_description: text("<p>Takes <b>three weeks</b> to make.</p>", "<p>Делаем <b>три недели</b>.</p>"),
        html_title: text("A mug for giants", "Лампа для великанов"),
        meta_keywords: text("mug, large, stoneware", "лампа, большая, абажур"),
        meta_description: text("Thrown by hand and signed", "Собрана вручную и подписана"),
      },
    );
    addPictures(long, text("mug", "lamp"), 12);
    addVariant(long, 148000);
    const measured: [title: string, unit: string, price: number, quantity: number | null, picture: string][] = [
      [text("Clay for modelling", "Бусины на развес"), "kgm", 320, 12.375, "box"],
      [text("Black tea from the mountains, loose", "Стеклярус крупный"), "kgm", 4200, 3.2, "box"],
      [text("Saffron, threads", "Припой без свинца"), "grm", 390, 85, "box"],
      [text("Linen ribbon", "Провод в льняной оплётке"), "mtr", 120, 148.5, "box"],
      [text("Transparent glaze", "Лак для плафонов"), "ltr", 890, 0.75, "bowl"],
      [text("Six silver spoons", "Набор патронов E14"), "set", 2400, null, "box"],
    ];
    for (const [title, unit, price, quantity, picture] of measured) {
      const product = addProduct(title, { unit });
      addPictures(product, picture, 1);
      // Replaces the random quantity, which is drawn all the same. Measured goods can have
      // fractions in stock, and null stays unlimited.
      addVariant(product, price, { quantity });
    }
    addVariant(addProduct(text("Mug for loyalty points", "Ночник за баллы"), { currency_code: "PTS" }), 50);
    addVariant(addProduct(text("Greeting card", "Открытка")), 0, { quantity: null, sku: null });
    // Gets a variant for every combination, so the numbers of values multiply: 4 colours, 3 sizes
    // and 2 materials would make 24. The nesting follows the order of the option ids.
    const own = addProduct(text("Mug of your own design", "Лампа по вашему проекту"), { option_name_ids: [1, 2, 3] });
    const valuesOf = (optionId: number) => options.filter((value) => value.option_name_id === optionId);
    for (const colour of valuesOf(1)) {
      for (const size of valuesOf(2)) {
        for (const material of valuesOf(3)) {
          const chosen = [colour, size, material];
          const title = chosen.map((value) => value.title).join(", ");
          addVariant(own, 2500, { title, option_value_ids: chosen.map(({ id }) => id) });
        }
      }
    }
  }
  function addProduct(title: string, fields: Partial<Product> = {}): Product {
    const id = products.length + 1;
    // `fields` comes last and wins; a product without collections of its own lands among the
    // special ones. Related products point backwards to ids that exist: 81 is the first that can
    // have similar ones, 41 and 1. Later products are newer: number 100 is 374 days old, and from
    // 2438 on the age is 0.
    const product = {
      id,
      title,
      permalink: `product-${id}`,
      is_hidden: random.chance(0.04),
      currency_code: store.account.currency_unit,
      unit: "pce",
      short_description: random.pick(shortDescriptions),
      description: random.chance(0.85) ? description : null,
      html_title: null,
      meta_keywords: null,
      meta_description: null,
      collections_ids: idsOf(shelves.special),
      option_name_ids: [],
      characteristic_ids: allCharacteristics.filter(() => random.chance(0.12)).map((one) => one.id),
      supplementary_ids: id > 1 && random.chance(0.1) ? [id - 1] : [],
      similar_ids: id > 80 && random.chance(0.1) ? [id - 40, id - 80] : [],
      sort_weight: random.integer(0, 100),
      popularity: random.integer(0, 900),
      created_at: daysAgo(Math.max(0, 390 - id * 0.16)),
      ...fields,
    };
    products.push(product);
    return product;
  }

  function addVariant(product: Product, price: number, fields: Partial<Variant> = {}): Variant {
    const id = variants.length + 1;
    // Drawn once and kept, because the old price and the sale collection have to agree.
    const isReduced = random.chance(0.1);
    // 7% are unlimited, 8% of the rest are sold out, and the others have 1 to 120.
    const quantity = random.chance(0.07) ? null : random.chance(0.08) ? 0 : random.integer(1, 120);
    // A price of 1000 gives an old price of "1250.0" if reduced, a cost price of "550.0" and a
    // wholesale price of "800.0". In the store that sells alone the cost is "1100.0", above the
    // price. Variants 3, 28, 53 and so on have no known cost.
    const variant = {
      id,
      product_id: product.id,
      title: null,
      sku: `${product.id}-${id}`,
      price: decimal(price),
      old_price: isReduced ? decimal(Math.round(price * 1.25)) : null,
      cost_price: id % 25 === 3 ? null : decimal(Math.round(price * (sellsAlone(store) ? 1.1 : 0.55))),
      price2: decimal(Math.round(price * 0.8)),
      price3: random.chance(0.6) ? decimal(Math.round(price * 0.7)) : null,
      quantity,
      weight: decimal(random.integer(1, 30) / 10),
      dimensions: random.chance(0.5) ? `${random.integer(8, 40)} × ${random.integer(8, 40)} × 10` : null,
      option_value_ids: [],
      image_ids: [],
      ...fields,
    };
    variants.push(variant);
    const [saleId] = idsOf(shelves.sale);
    // Several variants of a product can be reduced, but the collection is listed once. Nothing is
    // added if the store has no sale collection.
    if (isReduced && saleId && !product.collections_ids.includes(saleId)) product.collections_ids.push(saleId);
    return variant;
  }

  function addPictures(product: Product, kind: string, count: number): number[] {
    // Positions start at 0 for each product, while ids run on through the whole store. A count of
    // 0 gives an empty list.
    return Array.from({ length: count }, (_, position) => {
      const id = pictures.length + 1;
      const url = pictureUrl(store, kind, id);
      const filename = `${kind}-${id}.svg`;
      pictures.push({ id, product_id: product.id, position, filename, medium_url: url, original_url: url });
      return id;
    });
  }

  function addPart(bundle: Variant | undefined, part: Variant | undefined, quantity: number) {
    // Happens when a bundle names a title that is no kind in the assortment. Stopping here keeps
    // an incomplete bundle out of the catalogue.
    if (!bundle || !part) throw new Error("A component of the bundle doesn't exist");
    const { id: variant_id, product_id } = part;
    parts.push({ id: parts.length + 1, bundle_id: bundle.product_id, product_id, variant_id, quantity });
  }
}
