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
  /** Which price it is. */
  title?: string;
}

interface PriceReport extends Pick<PriceData, "variant_id" | "id"> {
  /** Null if the field was left empty. */
  sale_price: number | null;
  quantity: number | null;
}

interface PriceProps extends InSheet<PriceData> {
  /** Isn't called for an unchanged price. If it gives a promise, the sheet stays until the price is kept. */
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
      onSave={(price) =>
        price !== readNumber(sale_price) &&
        onChange({ sale_price: price, quantity: readNumber(quantity), variant_id, id })
      }
      closeModal={closeModal}
    />
  );
}

/** Asks for a price. */
export const PriceEditor = withAnimation(Price, ({ data }) => data.title ?? strings.price);
