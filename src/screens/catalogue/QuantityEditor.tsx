import type { Product, Variant } from "@/data/catalogue/product";
import type { Decimal } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { strings } from "@/texts/strings";
import { NumberEntry } from "./NumberEntry";

interface QuantityData {
  quantity?: Decimal | null;
  unit?: string;
  variantId?: Variant["id"];
  id?: Product["id"];
}

interface QuantityProps extends InSheet<QuantityData> {
  /** What is counted. */
  placeholder?: string;
  /** What an empty field means, such as an unlimited stock. */
  emptyText?: string;
  /** Gets null for an empty field. If it gives a promise, the sheet stays until the quantity is kept. */
  onChange: (quantity: Pick<QuantityData, "variantId" | "id"> & { quantity: number | null }) => unknown;
}

function Quantity({ data, placeholder = strings.quantity, emptyText, onChange, closeModal }: QuantityProps) {
  const { quantity, unit, variantId, id } = data;
  return (
    <NumberEntry
      placeholder={`${placeholder} (${unit || strings.unit})`}
      emptyText={emptyText}
      withSteps
      value={readNumber(quantity)}
      onSave={(entered) => onChange({ quantity: entered, variantId, id })}
      closeModal={closeModal}
    />
  );
}

/** Asks how much there is of something, or how heavy it is. */
export const QuantityEditor = withAnimation(Quantity, ({ placeholder }) => placeholder ?? strings.quantity);
