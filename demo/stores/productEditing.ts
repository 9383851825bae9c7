/*
 * Turns the app's product and variant forms into records spread over several collections, and
 * answers with those records joined again by whole or wholeVariant. Variant forms pass through
 * variantFields, which converts prices and replaces option titles with ids of option values shared
 * by the whole store, making those that don't exist yet. Titles and prices are checked before the
 * first write, so a refusal leaves the store unchanged. Variants and pictures point to their
 * product by id, so copying and deleting have to go through them too.
 */
import { Failure, fieldErrors } from "../base/failures";
import { daysAgo } from "../base/random";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { decimal, type Product, type Variant } from "./goods";
import { optionValues } from "./options";
import { parts, pictures, products, variants, whole, wholeVariant } from "./products";
import { characteristics, properties } from "./properties";
import { adminRoutes, needs } from "./session";

type Fields = Record<string, unknown>;

/** One product and its variants: read, make, copy, save, delete. */
export const productEditingRoutes = adminRoutes();

const mayEdit = needs("products_info_editing");
const mayEditVariants = needs("products_prices_and_variants_editing");

productEditingRoutes.get("/products/:id{\\d+}", ({ var: { store }, req, json }) =>
  json(single(store, products.get(store, req.param("id")))),
);

productEditingRoutes.post("/products.json", mayEdit, async ({ var: { store }, req, json }) => {
  const { product: fields } = await req.json();
  // A request without variants is treated as having one empty variant, whose lacking price is then
  // refused below.
  const newVariants: Fields[] = fields.variants_attributes ?? [{}];
  // Just the first wrong price is reported, however many variants have one.
  const [badPrice] = newVariants.flatMap((variant) => wrongPrice(store, variant.price));
  // Title and price errors are gathered first, so the app gets both in one answer.
  refuse({ ...titleErrors(store, fields.title), ...(badPrice && { "variants.price": [badPrice] }) });

  const product = products.add(store, { ...newProduct(store), ...pick(fields, productKeys) });
  // The permalink contains the id, which is known only once the product has been added.
  product.permalink = `product-${product.id}`;
  for (const variant of newVariants) {
    variants.add(store, { ...newVariant(product), ...variantFields(store, variant, []) });
  }
  return json(single(store, product));
});

productEditingRoutes.post("/products/copy.json", mayEdit, async ({ var: { store }, req, json }) => {
  const { product_id, title, sku, copy_images } = await req.json();
  refuse(titleErrors(store, title));
  const { id: _, ...original } = products.get(store, product_id);
  const copy = products.add(store, { ...original, title, created_at: daysAgo(0) });
  copy.permalink = `product-${copy.id}`;
  // Leads from each original picture's id to its copy's id, so that copied variants can show the
  // copy's own pictures.
  const imageIds = new Map<number, number>();
  for (const { id, ...picture } of copy_images ? belonging(pictures.all(store), product_id) : []) {
    imageIds.set(id, pictures.add(store, { ...picture, product_id: copy.id }).id);
  }
  for (const [index, { id: _, ...variant }] of belonging(variants.all(store), product_id).entries()) {
    // An id without a copied picture is dropped. If pictures weren't copied, the map is empty and
    // so is each list.
    const image_ids = variant.image_ids.flatMap((id) => imageIds.get(id) ?? []);
    // The SKU sent is for the first variant; the others get null instead of sharing it. An empty
    // SKU is stored as null too.
    variants.add(store, { ...variant, product_id: copy.id, sku: index ? null : sku || null, image_ids });
  }
  // A copied bundle gets its own component records, so changing a quantity in one bundle leaves
  // the other alone.
  for (const { id: _, ...part } of parts.all(store).filter(({ bundle_id }) => bundle_id === product_id)) {
    parts.add(store, { ...part, bundle_id: copy.id });
  }
  return json(single(store, copy));
});

productEditingRoutes.put(
  "/products/:id{\\d+}",
  needs("products_info_editing", "products_prices_and_variants_editing"),
  async ({ var: { store }, req, json }) => {
    const { options, properties_attributes, product_bundle_components_attributes, ...fields } = await req.json();
    const product = products.get(store, req.param("id"));
    // A request that leaves the title out is checked against the stored one and passes, while an
    // empty title that was sent is refused.
    refuse(titleErrors(store, fields.title ?? product.title));
    Object.assign(product, pick(fields, productKeys));
    // Options and properties are left alone unless the request contains them.
    if (options) setOptions(store, product, options);
    if (properties_attributes) {
      // The list sent replaces the former one entirely. Entries whose property doesn't exist are
      // dropped by flatMap.
      product.characteristic_ids = properties_attributes.flatMap((chosen: { title: string; value: string }) =>
        characteristicId(store, chosen.title, chosen.value),
      );
    }
    // Existing components are removed or given a new quantity here; none are added.
    for (const { id, _destroy, quantity } of product_bundle_components_attributes ?? []) {
      if (_destroy) parts.remove(store, id);
      else parts.update(store, id, { quantity: Number(quantity) });
    }
    return json(single(store, product));
  },
);

productEditingRoutes.delete("/products/:id{\\d+}", needs("products_destroying"), ({ var: { store }, req, json }) => {
  // The path gives text, but product_id is compared strictly as a number, so without the
  // conversion no variants or pictures would match.
  const id = Number(req.param("id"));
  products.remove(store, id);
  for (const collection of [variants, pictures]) {
    // The filter makes a new list, so removing records during the loop skips none.
    for (const one of belonging<{ id: number; product_id: number }>(collection.all(store), id)) {
      collection.remove(store, one.id);
    }
  }
  return json({});
});

productEditingRoutes.post("/products/:product{\\d+}/variants.json", mayEditVariants, async (context) => {
  const { store } = context.var;
  const product = products.get(store, context.req.param("product"));
  const fields = await context.req.json();
  // A new variant must come with a price, whereas the save route below can fall back on the stored
  // one.
  const [badPrice] = wrongPrice(store, fields.price);
  if (badPrice) throw new Failure(422, { errors: { price: [badPrice] } });
  const variant = variants.add(store, { ...newVariant(product), ...variantFields(store, fields, []) });
  return context.json(wholeVariant(store, variant));
});

productEditingRoutes.put("/products/:product{\\d+}/variants/:id{\\d+}", mayEditVariants, async (context) => {
  const { store } = context.var;
  const variant = variants.get(store, context.req.param("id"));
  const fields = await context.req.json();
  // Tells a price that wasn't sent from one sent as null: the first keeps the stored price, the
  // second is refused as empty.
  const [badPrice] = wrongPrice(store, "price" in fields ? fields.price : variant.price);
  refuse(badPrice ? { price: [badPrice] } : {});
  // The former value ids are passed along so that a request that doesn't mention options keeps
  // them.
  Object.assign(variant, variantFields(store, fields, variant.option_value_ids));
  return context.json(wholeVariant(store, variant));
});

productEditingRoutes.delete(
  "/products/:product{\\d+}/variants/:id{\\d+}",
  mayEditVariants,
  ({ var: { store }, req, json }) => {
    variants.remove(store, req.param("id"));
    return json({});
  },
);

const single = (store: Store, product: Product) => whole(store, [product])[0];

const belonging = <T extends { product_id: number }>(list: T[], productId: number) =>
  list.filter((one) => one.product_id === productId);

/**
 * The fields that a request may set directly on a product when it is made or saved. Others, such
 * as the id or permalink, are ignored if sent.
 */
const productKeys = [
  "title",
  "is_hidden",
  "currency_code",
  "unit",
  "short_description",
  "description",
  "html_title",
  "meta_keywords",
  "meta_description",
] as const;

/**
 * The title and permalink start empty because the route fills them in, the first from the request
 * and the second from the new id.
 */
const newProduct = (store: Store): Omit<Product, "id"> => ({
  title: "",
  permalink: "",
  is_hidden: false,
  currency_code: store.account.currency_unit,
  unit: "pce",
  short_description: null,
  description: null,
  html_title: null,
  meta_keywords: null,
  meta_description: null,
  collections_ids: [],
  option_name_ids: [],
  characteristic_ids: [],
  supplementary_ids: [],
  similar_ids: [],
  sort_weight: 0,
  popularity: 0,
  created_at: new Date().toISOString(),
});

const newVariant = (product: Product): Omit<Variant, "id"> => ({
  product_id: product.id,
  title: null,
  sku: null,
  price: "0.0",
  old_price: null,
  cost_price: null,
  price2: null,
  price3: null,
  quantity: null,
  weight: null,
  dimensions: null,
  option_value_ids: [],
  image_ids: [],
});

/** The stored form of a variant that the app sent. */
function variantFields(store: Store, fields: Fields, formerValueIds: number[]): Partial<Variant> {
  const prices = pick(fields, ["price", "old_price", "cost_price", "price2", "price3"]);
  // An emptied price is stored as null. Converting it straight away would give zero, since
  // Number("") is 0.
  const asTexts = Object.entries(prices).map(([key, value]) => [key, isEmpty(value) ? null : decimal(Number(value))]);
  const valueIds = valueIdsIn(store, fields, formerValueIds);
  // Fields that weren't sent stay out of the result, so spreading it over a variant leaves them as
  // they were. The option value ids are the exception and are set each time, which is why callers
  // pass the former ones.
  return {
    ...(fields.options ? { title: titleOf(store, valueIds) } : pick(fields, ["title"])),
    ...pick(fields, ["sku", "quantity", "weight", "dimensions", "image_ids"]),
    ...Object.fromEntries(asTexts),
    option_value_ids: valueIds,
  };
}

/** A variant's title consists of its option values. */
const titleOf = (store: Store, valueIds: number[]) =>
  optionValues
    .all(store)
    .filter(({ id }) => valueIds.includes(id))
    .map(({ title }) => title)
    .join(", ") || null;

/** Titles under `options` replace the variant's former values of the same options. */
function valueIdsIn(store: Store, fields: Fields, formerIds: number[]): number[] {
  const sent = fields.option_values as { id: number }[] | undefined;
  const chosen = Object.values((fields.options ?? {}) as Record<string, { option_name_id: number; value?: string }>);
  // Starts from the values sent, or else the former ones, and drops those whose option is being
  // set anew. With former values 3 of option 1 and 8 of option 2, a new title for option 2 keeps 3
  // and replaces 8. An empty title just removes 8.
  const kept = optionValues
    .all(store)
    .filter(({ id }) => (sent?.map((value) => value.id) ?? formerIds).includes(id))
    .filter(({ option_name_id }) => !chosen.some((one) => Number(one.option_name_id) === option_name_id));
  return [
    ...kept.map(({ id }) => id),
    ...chosen.flatMap(({ option_name_id, value }) => valueId(store, Number(option_name_id), value)),
  ];
}

/** Sets the options of a product. An option without `option_name_id` was given a new value. */
function setOptions(
  store: Store,
  product: Product,
  options: Record<string, { value?: string; option_name_id?: number }>,
) {
  // Keys are option ids, some with a prefix: both "12" and "new_12" give 12.
  const chosen = Object.entries(options).map(([key, option]) => ({ ...option, id: Number(key.replace("new_", "")) }));
  product.option_name_ids = chosen.map(({ id }) => id);
  const own = belonging(variants.all(store), product.id);
  for (const variant of own) {
    const held = optionValues.all(store).filter(({ id }) => variant.option_value_ids.includes(id));
    // The list is rebuilt from the chosen options, so a variant loses its values of options that
    // the product no longer has.
    variant.option_value_ids = chosen.flatMap(({ id, value, option_name_id }) => {
      const former = held.find((one) => one.option_name_id === id);
      // The new value is for the last variant. The others keep theirs, and get it only if they have none.
      return former && (option_name_id || variant !== own.at(-1)) ? former.id : valueId(store, id, value);
    });
  }
}

/** The id of the option value with that title, which is made if there is none. */
function valueId(store: Store, option_name_id: number, title: string | undefined): number | [] {
  // An empty list instead of null, because callers use flatMap, which then adds nothing.
  if (!title) return [];
  // The title must match exactly and within the same option; an equal title under another option
  // is a separate value.
  const held = optionValues.all(store).find((one) => one.option_name_id === option_name_id && one.title === title);
  return (held ?? optionValues.add(store, { option_name_id, title })).id;
}

/**
 * Makes a missing value, as valueId does, but not a missing property: an unknown property title
 * gives an empty list, which the caller's flatMap drops.
 */
function characteristicId(store: Store, propertyTitle: string, title: string): number | [] {
  const property_id = properties.all(store).find((one) => one.title === propertyTitle)?.id;
  if (property_id === undefined) return [];
  const held = characteristics.all(store).find((one) => one.property_id === property_id && one.title === title);
  return (held ?? characteristics.add(store, { property_id, title })).id;
}

/**
 * Returns quietly when there are no errors, so callers can pass the result of their checks without
 * testing it.
 */
function refuse(errors: Record<string, string[]>) {
  if (Object.keys(errors).length) throw fieldErrors(errors);
}

/**
 * A title of nothing but spaces counts as empty, as does one that wasn't sent.
 */
const titleErrors = (store: Store, title: string | undefined): Record<string, string[]> =>
  title?.trim() ? {} : { title: [refusals[store.language].empty] };

function wrongPrice(store: Store, price: unknown): string[] {
  const { empty, notNumber } = refusals[store.language];
  // Must come first: null and empty text both convert to 0 and would pass as a price below.
  if (isEmpty(price)) return [empty];
  // Text such as "abc" becomes NaN, which fails this comparison just as -5 does. Zero is accepted.
  return Number(price) >= 0 ? [] : [notNumber];
}

const isEmpty = (value: unknown) => value === undefined || value === null || value === "";

/**
 * Keys that weren't sent don't appear in the result, so spreading it over defaults can't replace
 * them with undefined.
 */
const pick = (fields: Fields, keys: readonly string[]) =>
  Object.fromEntries(Object.entries(fields).filter(([key]) => keys.includes(key)));
