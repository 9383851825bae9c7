/** A category of the catalogue. */
export interface Collection {
  id: number;
  /** Null for the root. */
  parent_id: number | null;
  title: string;
  /** HTML */
  description: string | null;
  /** Not shown on the store's site. */
  is_hidden: boolean;
  /** Shows the products of its subcategories too. */
  recursive: boolean;
  /** How the site orders its products, 1 to 13. */
  sort_type: number;
}
