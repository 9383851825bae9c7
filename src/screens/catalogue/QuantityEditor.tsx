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
  /** The label of the field. */
  placeholder?: string;
  /** Shown in the empty field: what leaving it empty means, such as an unlimited stock. */
  emptyText?: string;
  /**
   * Gets null for an empty field. Isn't called for an unchanged quantity. If it returns a promise, the sheet stays open until
   * that is fulfilled.
   */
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

/** The sheet that changes a quantity or a weight. */
export const QuantityEditor = withAnimation(Quantity, ({ placeholder }) => placeholder ?? strings.quantity);
