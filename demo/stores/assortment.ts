/*
 * Holds the goods that a demo store can be filled with, as categories, subcategories and product
 * kinds, together with the names of series and extra categories in two languages. The store's host
 * chooses the goods, with its language as the fallback, while series and extra categories depend
 * on the language alone. The exported functions read tables that are declared further down, so
 * they may be called only after the module has loaded. The tables in turn are built during
 * loading, which is why `of` stands above them and `assortments` below them.
 */
import type { Store } from "../base/store";

/** A product that exists once in each series. The series' name is inserted before the title's comma. */
export interface Kind {
  /**
   * Also the key by which `parts` refers to a component, so renaming a product means renaming it
   * in the bundles of the same assortment too.
   */
  title: string;
  price: number;
  /** The drawing to use, see `site/pictures.ts`. */
  picture: string;
  /** For a bundle: the titles of its components, with the quantity of each. */
  parts?: Record<string, number>;
}

/** Two levels of categories, with their products. */
type Assortment = Record<string, Record<string, Kind[]>>;

/**
 * The first label of the host is the key: "carpets.example" gets the carpets. A host with any
 * other first label gets mugs if the store is in English and lamps otherwise.
 */
export const assortmentOf = ({ account, language }: Store): Assortment =>
  assortments[account.main_host.split(".")[0] ?? ""] ?? (language === "en" ? mugs : lamps);

/**
 * Combines every mood with every place, 10 × 6 = 60 names. Places form the outer loop, so the
 * first ten names share a place: index 0 is "Quiet forest", index 9 "Winter forest" and index 12
 * "Blue garden".
 */
export function seriesOf({ language }: Store): string[] {
  const { moods, places } = series[language];
  return places.flatMap((place) => moods.map((mood) => `${mood} ${place}`));
}

/** Categories that a product is in besides the one for its kind. */
export const shelvesOf = ({ language }: Store) => shelves[language];

/**
 * Both languages need the same keys, so that the result of `shelvesOf` has one shape whatever the
 * store.
 */
const shelves = {
  en: {
    latest: "New",
    series: "Series",
    sale: "Sale",
    special: "One of a kind, hand-made and painted to order by our friends",
    planned: "Next summer",
  },
  ru: {
    latest: "Новинки",
    series: "Серии",
    sale: "Распродажа",
    special: "Единственные в своём роде, сделанные вручную и расписанные на заказ",
    planned: "Следующее лето",
  },
};

/**
 * The parts are joined without any change of form. The Russian places are therefore all masculine
 * nouns, to agree with the masculine adjectives; a feminine one would need other endings.
 */
const series = {
  en: {
    moods: ["Quiet", "Northern", "Blue", "Old", "Sunny", "Misty", "Warm", "Secret", "Distant", "Winter"],
    places: ["forest", "garden", "harbour", "island", "rain", "evening"],
  },
  ru: {
    moods: ["Тихий", "Северный", "Синий", "Старый", "Солнечный", "Туманный", "Тёплый", "Тайный", "Далёкий", "Зимний"],
    places: ["лес", "сад", "берег", "остров", "дождь", "вечер"],
  },
};

/**
 * Makes plain products that share a picture, in the order in which they are written. Titles are
 * object keys here, so one can't occur twice in a call. Bundles need `parts` and are written out
 * in full instead.
 */
const of = (picture: string, prices: Record<string, number>): Kind[] =>
  Object.entries(prices).map(([title, price]) => ({ title, price, picture }));

/**
 * A bundle's price is set by hand and not derived from its parts, so it needs a look whenever a
 * component's price changes. "Tea for two" costs 3690, while its parts come to 1990 + 2 × 940 +
 * 760 = 4630.
 */
const mugs: Assortment = {
  Mugs: {
    Porcelain: of("mug", {
      "Porcelain mug, 250 ml": 590,
      "Porcelain mug, 350 ml": 690,
      "Porcelain mug with a lid, 400 ml": 1190,
    }),
    Stoneware: of("mug", {
      "Stoneware mug, 300 ml": 850,
      "Stoneware mug, 450 ml": 990,
      "Hand-thrown mug, 400 ml": 1490,
    }),
    Enamel: of("mug", { "Enamel mug, 300 ml": 450, "Enamel mug, 500 ml": 520 }),
    "For the road": of("mug", { "Travel mug, 350 ml": 1390, "Travel mug with a strainer, 450 ml": 1690 }),
    "For little ones": of("mug", { "Children's mug, 200 ml": 490, "Unbreakable mug, 200 ml": 390 }),
  },
  Tea: {
    Teapots: of("teapot", { "Teapot, 500 ml": 1990, "Teapot, 800 ml": 2490, "Teapot with a warmer, 1 l": 3290 }),
    "Tea cups": of("cup", { "Tea cup, 200 ml": 640, "Tea cup with a saucer, 220 ml": 940, "Tea bowl, 120 ml": 420 }),
    "Beside the tea": of("bowl", {
      "Saucer, 15 cm": 290,
      "Milk jug, 250 ml": 790,
      "Sugar bowl, 300 ml": 820,
      "Honey pot, 200 ml": 760,
    }),
  },
  Coffee: {
    Espresso: of("cup", { "Espresso cup, 70 ml": 450, "Espresso cup with a saucer, 90 ml": 680 }),
    Cappuccino: of("cup", { "Cappuccino cup, 180 ml": 620, "Latte cup, 300 ml": 760 }),
    "Making coffee": of("teapot", { "Coffee pot, 600 ml": 2290, "Coffee pot, 900 ml": 2690, "Coffee dripper": 1290 }),
  },
  "On the table": {
    Plates: of("bowl", { "Dinner plate, 26 cm": 990, "Breakfast plate, 20 cm": 690 }),
    Bowls: of("bowl", { "Soup bowl, 500 ml": 790, "Salad bowl, 1 l": 1290, "Fruit bowl, 2 l": 1890 }),
    Linen: of("box", { "Tea towel": 450, "Apron for the cook": 1290 }),
  },
  Presents: {
    "Sets at a lower price": [
      {
        title: "Tea for two",
        price: 3690,
        picture: "teapot",
        parts: { "Teapot, 500 ml": 1, "Tea cup with a saucer, 220 ml": 2, "Honey pot, 200 ml": 1 },
      },
      {
        title: "Slow morning",
        price: 1590,
        picture: "cup",
        parts: { "Cappuccino cup, 180 ml": 1, "Breakfast plate, 20 cm": 1, "Tea towel": 1 },
      },
    ],
    "Wrapped up": of("box", { "Gift box, 12 cm": 190, "Gift box, 25 cm": 290 }),
  },
};

/**
 * Some titles, such as "Ночник", have no comma, so code that inserts a series' name can't count on
 * finding one. The bundles are cheaper than their parts here too: the one for the bedroom costs
 * 29900 instead of 2 × 14900 + 2 × 1290 + 5900 = 38280.
 */
const lamps: Assortment = {
  "Настольные лампы": {
    "Для работы": of("lamp", {
      "Настольная лампа, 40 см": 19900,
      "Лампа на струбцине": 15900,
      "Лампа с беспроводной зарядкой": 29900,
    }),
    "Для спальни": of("lamp", { "Прикроватная лампа, 28 см": 14900, Ночник: 5900, "Светильник-будильник": 22900 }),
    "Для детской": of("lamp", { "Детский ночник": 7500, "Проектор звёздного неба": 16500 }),
  },
  "Потолочный свет": {
    Люстры: of("pendant", {
      "Люстра на 3 лампы": 64900,
      "Люстра на 5 ламп": 94900,
      "Хрустальная люстра на 8 ламп": 249900,
    }),
    Подвесы: of("pendant", {
      "Подвесной светильник, 30 см": 26900,
      "Подвесной светильник, 45 см": 36900,
      "Подвес над обеденным столом, 120 см": 74900,
    }),
    "Споты и треки": of("pendant", {
      "Потолочный светильник, 40 см": 24900,
      "Точечный светильник": 4490,
      "Трековый светильник": 12900,
    }),
  },
  "Свет у стены": {
    Торшеры: of("floor", {
      "Торшер, 150 см": 44900,
      "Торшер со столиком, 160 см": 59900,
      "Торшер с двумя плафонами": 62900,
    }),
    Бра: of("lamp", {
      "Настенный светильник": 16900,
      "Настенный светильник с выключателем": 18900,
      "Подсветка для картины, 50 см": 20900,
    }),
  },
  "Лампочки и детали": {
    Лампочки: of("bulb", {
      "Лампочка E27, 8 Вт": 1490,
      "Лампочка E14, 5 Вт": 1290,
      "Филаментная лампочка, 6 Вт": 2490,
      "Умная лампочка, 9 Вт": 7490,
    }),
    Абажуры: of("lamp", { "Абажур, 30 см": 9500, "Абажур, 45 см": 12900, "Стеклянный плафон": 6500 }),
    Провода: of("box", { "Провод с вилкой, 2 м": 3490, "Диммер для лампы": 8900, "Выключатель на шнур": 1900 }),
  },
  "Сад и подарки": {
    "Для сада": of("floor", { "Садовый светильник": 11500, "Садовый фонарь, 60 см": 34900, "Гирлянда, 10 м": 13500 }),
    Комплекты: [
      {
        title: "Свет для спальни",
        price: 29900,
        picture: "lamp",
        parts: { "Прикроватная лампа, 28 см": 2, "Лампочка E14, 5 Вт": 2, Ночник: 1 },
      },
      {
        title: "Свет для кабинета",
        price: 59900,
        picture: "floor",
        parts: { "Настольная лампа, 40 см": 1, "Торшер, 150 см": 1, "Лампочка E27, 8 Вт": 2 },
      },
    ],
    "В подарок": of("box", { "Подарочная коробка, 40 см": 1900, "Подарочная коробка, 60 см": 2500 }),
  },
};

/**
 * Neither this assortment nor the candles serve as a fallback: a store gets them only through its
 * host.
 */
const carpets: Assortment = {
  Ковры: {
    Прямоугольные: of("carpet", { "Ковёр, 120 × 180 см": 18900, "Ковёр, 160 × 230 см": 29900 }),
    Круглые: of("carpet", { "Круглый ковёр, 150 см": 21900 }),
  },
  Дорожки: { "В прихожую": of("carpet", { "Ковровая дорожка, 80 × 300 см": 16900, "Придверный коврик": 2900 }) },
};

/**
 * Some prices here are not whole numbers, such as 7.5, so code that handles prices can't assume
 * integers.
 */
const candles: Assortment = {
  Candles: {
    Pillars: of("candle", { "Pillar candle, 10 cm": 7.5, "Pillar candle, 20 cm": 12 }),
    Scented: of("candle", { "Scented candle in a glass": 18, "Tea lights, 12 pieces": 6 }),
    "For the cake": of("candle", { "Birthday candles": 3.5 }),
  },
  "Around them": { Holders: of("bowl", { "Candle holder, brass": 24, "Lantern, 30 cm": 39 }) },
};

/**
 * The keys are compared with the first label of a store's host, so renaming one changes which
 * stores get the assortment.
 */
const assortments: Record<string, Assortment> = { mugs, lamps, carpets, candles };
