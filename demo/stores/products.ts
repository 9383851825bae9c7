/*
 * Holds the records of products, variants, pictures, bundle parts and video links, and joins them
 * into the form the app gets. The records are kept flat and refer to one another by id. `whole`
 * groups them by product once per call, then builds each product of the list from these groups.
 * `wholeVariant` does the same for one variant, and `byProduct` also serves other files that need
 * variants by product.
 */
import { records } from "../base/collection";
import type { Store } from "../base/store";
import { collections } from "./collections";
import { goodsOf, type Part, type Picture, type Product, type Variant } from "./goods";
import { optionNames, optionValues } from "./options";
import { characteristics, properties } from "./properties";

export const products = records<Product>("products", ({ store }) => goodsOf(store).products);
export const variants = records<Variant>("variants", ({ store }) => goodsOf(store).variants);
export const pictures = records<Picture>("productImages", ({ store }) => goodsOf(store).pictures);
export const parts = records<Part>("bundleComponents", ({ store }) => goodsOf(store).parts);

/** The forms in which people copy links to videos. */
const linkForms = [
  (id: string) => `https://www.youtube.com/watch?v=${id}&t=42s`,
  (id: string) => `https://youtu.be/${id}?si=share`,
  (id: string) => `<https://www.youtube.com/embed/${id}?start=10>`,
];

/**
 * Products 1, 41, 81 and so on get links, `1 + id % 3` of them: two for product 1, three for 41,
 * one for 81. In the first step `id` is still the product's; the last step renames it and numbers
 * the links from 1 across all products.
 */
export const videoLinks = records("videoLinks", ({ store }) =>
  products
    .all(store)
    .filter(({ id }) => id % 40 === 1)
    .flatMap(({ id }) =>
      linkForms.slice(0, 1 + (id % 3)).map((linkTo, index) => ({ id, url: linkTo(`mug-${id}_${index}`) })),
    )
    .map(({ id: product_id, url }, index) => ({ id: index + 1, product_id, url })),
);

/** Products as the app gets them, with their variants, pictures and so on. */
export function whole(store: Store, list: Product[]) {
  const variantsOf = byProduct(variants.all(store));
  const picturesOf = byProduct(pictures.all(store));
  const linksOf = byProduct(videoLinks.all(store));
  // Parts are grouped by the bundle they belong to, so a product finds its own parts under its own
  // id.
  const partsOf = grouped(parts.all(store), (part) => part.bundle_id);
  const names = new Map(optionNames.all(store).map((name) => [name.id, name]));
  // Used to leave out of `collections_ids` the ids that no collection has, so the app isn't
  // pointed to a collection it can't find.
  const collectionIds = new Set(collections.all(store).map(({ id }) => id));

  // The two id lists are taken out of the product here, because the answer carries the option
  // names and characteristics themselves instead.
  return list.map(({ option_name_ids, characteristic_ids, ...product }) => {
    // The properties in the answer are derived from these values, so a property is listed once
    // even when the product has two of its values, and not at all when it has none.
    const chosen = characteristics.all(store).filter(({ id }) => characteristic_ids.includes(id));
    // `sort` works in place, but on an array that `grouped` made for this call, so the order of
    // the stored pictures doesn't change.
    const images = (picturesOf.get(product.id) ?? []).sort((a, b) => a.position - b.position);
    return {
      ...product,
      collections_ids: product.collections_ids.filter((id) => collectionIds.has(id)),
      images: images.map(({ id, filename, medium_url, original_url }) => ({ id, filename, medium_url, original_url })),
      video_links: (linksOf.get(product.id) ?? []).map(({ id, url }) => ({ id, url })),
      variants: (variantsOf.get(product.id) ?? []).map((variant) => wholeVariant(store, variant)),
      option_names: option_name_ids.flatMap((id) => names.get(id) ?? []),
      properties: properties.all(store).filter(({ id }) => chosen.some((one) => one.property_id === id)),
      characteristics: chosen,
      product_bundle_components: (partsOf.get(product.id) ?? []).map(({ bundle_id: _, ...part }) => part),
    };
  });
}

/**
 * The first of `image_ids` becomes the variant's picture, or null if there is none.
 * `option_value_ids` is replaced by the values themselves, in the order of the store's list and
 * not of the ids.
 */
export function wholeVariant(store: Store, { option_value_ids, ...variant }: Variant) {
  return {
    ...variant,
    image_id: variant.image_ids[0] ?? null,
    option_values: optionValues.all(store).filter(({ id }) => option_value_ids.includes(id)),
    // The app doesn't need these two, and must not send them back.
    prices: [variant.price2, variant.price3],
    quantity_at_warehouse1: variant.quantity,
  };
}

export const byProduct = <T extends { product_id: number }>(list: T[]) => grouped(list, (one) => one.product_id);

/**
 * Items keep their order within a group. A key without items has no entry, not an empty list,
 * which is why callers fall back to [].
 */
function grouped<T>(list: T[], keyOf: (one: T) => number): Map<number, T[]> {
  const groups = new Map<number, T[]>();
  for (const one of list) {
    const group = groups.get(keyOf(one));
    if (group) group.push(one);
    else groups.set(keyOf(one), [one]);
  }
  return groups;
}
