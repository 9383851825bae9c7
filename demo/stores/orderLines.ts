import type { Store } from "../base/store";
import type { Product, Variant } from "./goods";
import type { OrderLine } from "./order";
import { variants } from "./products";

/** The order line for a variant that is added to an order. */
export function lineOf(id: number, product: Product, variant: Variant, quantity: number): OrderLine {
  return {
    id,
    product_id: product.id,
    variant_id: variant.id,
    bundle_id: null,
    sku: variant.sku ?? "",
    title: variant.title ? `${product.title} (${variant.title})` : product.title,
    quantity,
    reserved_quantity: quantity,
    sale_price: Number(variant.price),
    total_price: 0,
    weight: variant.weight ?? "0.0",
    dimensions: variant.dimensions,
    unit: product.unit,
    requires_marking: product.id % 40 === 7,
    marking_codes: [],
    comment: "",
  };
}

export function takeFromStock(store: Store, lines: OrderLine[]) {
  changeStock(store, lines, -1);
}

export function putBackIntoStock(store: Store, lines: OrderLine[]) {
  changeStock(store, lines, 1);
}

function changeStock(store: Store, lines: OrderLine[], sign: 1 | -1) {
  for (const { variant_id, quantity } of lines) {
    const variant = variants.find(store, variant_id);
    // Null is an unlimited stock.
    if (variant && variant.quantity !== null) variant.quantity += sign * quantity;
  }
}
