/** A category of the catalogue. */
export interface Collection {
  id: number;
  /** Null for the root. */
  parent_id: number | null;
  title: string;
  /** HTML */
  description: string | null;
  /** Whether it is hidden on the store's site. */
  is_hidden: boolean;
  /** Whether it also shows the products of its subcategories. */
  recursive: boolean;
  /** The site's sorting of its products, from 1 to 13. */
  sort_type: number;
}
