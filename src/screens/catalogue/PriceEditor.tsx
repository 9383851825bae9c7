import type { Product, Variant } from "@/data/catalogue/product";
import type { Decimal } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { strings } from "@/texts/strings";
import { NumberEntry } from "./NumberEntry";

interface PriceData {
  sale_price?: Decimal | null;
  quantity?: Decimal | null;
  variant_id?: Variant["id"];
  id?: Product["id"];
  /** The name of the price, such as "Old price". */
  title?: string;
}

interface PriceReport extends Pick<PriceData, "variant_id" | "id"> {
  /** Null if the field was left empty. */
  sale_price: number | null;
  quantity: number | null;
}

interface PriceProps extends InSheet<PriceData> {
  /** Isn't called for an unchanged price. If it returns a promise, the sheet stays open until that is fulfilled. */
  onChange: (price: PriceReport) => unknown;
}

function Price({
  data: { sale_price, quantity, variant_id, id, title = strings.price },
  onChange,
  closeModal,
}: PriceProps) {
  return (
    <NumberEntry
      placeholder={title}
      min={0}
      value={readNumber(sale_price)}
      onSave={(price) => onChange({ sale_price: price, quantity: readNumber(quantity), variant_id, id })}
      closeModal={closeModal}
    />
  );
}

/** The sheet that changes a price. */
export const PriceEditor = withAnimation(Price, ({ data }) => data.title ?? strings.price);
