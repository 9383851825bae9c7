import type { Decimal } from "../orders/order";
import type { Collection } from "./collection";
import type { OptionName, OptionValue } from "./productOptions";
import type { Characteristic, Property } from "./productProperties";

export interface Product {
  id: number;
  title: string;
  /** The last part of its URL on the store's site. */
  permalink: string;
  /** Whether it is hidden on the store's site. */
  is_hidden: boolean;
  currency_code: string;
  /** The key of a unit. */
  unit: string;
  /** HTML, like `description`. */
  short_description: string | null;
  description: string | null;
  html_title: string | null;
  meta_keywords: string | null;
  meta_description: string | null;
  collections_ids: Collection["id"][];
  /** In the order in which they are shown. */
  images: ProductImage[];
  video_links: VideoLink[];
  /** Never empty. */
  variants: Variant[];
  option_names: OptionName[];
  properties: Property[];
  characteristics: Characteristic[];
  /** The components of a bundle; empty for any other product. */
  product_bundle_components: BundleComponent[];
}

export interface ProductImage {
  id: number;
  filename: string;
  medium_url: string;
  original_url: string;
}

export interface VideoLink {
  id: number;
  url: string;
}

export interface BundleComponent {
  id: number;
  product_id: Product["id"];
  variant_id: Variant["id"];
  quantity: Decimal;
}

/** A product in one of its forms, such as one colour and size. Each has its own price and stock. */
export interface Variant {
  id: number;
  product_id: Product["id"];
  title: string | null;
  sku: string | null;
  price: Decimal;
  old_price: Decimal | null;
  cost_price: Decimal | null;
  /** Null means unlimited. */
  quantity: Decimal | null;
  /** In kilograms. */
  weight: Decimal | null;
  dimensions: string | null;
  option_values: OptionValue[];
  image_ids: ProductImage["id"][];
  image_id: ProductImage["id"] | null;
}

/** Changes of a variant as the server takes them. */
export type VariantChanges = Partial<Variant> & {
  /** The chosen values, by option. */
  options?: Record<string, { option_name_id: OptionName["id"]; value?: string }>;
};

/** Changes of a product as the server takes them. */
export type ProductChanges = Partial<
  Pick<
    Product,
    | "title"
    | "is_hidden"
    | "currency_code"
    | "unit"
    | "short_description"
    | "description"
    | "html_title"
    | "meta_keywords"
    | "meta_description"
  >
> & {
  /** All options of the product, under "new_" and the option's id. Others are removed. */
  options?: Record<`new_${number}`, { title: string; value?: string; option_name_id?: OptionName["id"] }>;
  /** All properties of the product. Others are removed. */
  properties_attributes?: { title: string; value: string }[];
  product_bundle_components_attributes?: { id: BundleComponent["id"]; quantity?: number; _destroy?: true }[];
};
