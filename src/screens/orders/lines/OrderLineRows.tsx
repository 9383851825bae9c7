import { View } from "react-native";
import type { OrderLine } from "@/data/orders/order";
import { FurtherDown } from "@/kit/basics/FurtherDown";
import { OrderLineRow, type OrderLineRowProps } from "./OrderLineRow";

interface OrderLineRowsProps extends Omit<OrderLineRowProps, "item" | "index"> {
  lines: readonly OrderLine[];
  /** The place of the first one that is drawn here. */
  from?: number;
}

/** The lines of an order. Of a hundred, a few follow at a time, so that no press and no answer waits for all of them. */
export function OrderLineRows({ lines, from = 0, ...common }: OrderLineRowsProps) {
  const next = from + PART;
  const left = lines.length - next;
  return (
    <>
      {lines.slice(from, next).map((line, place) => (
        <OrderLineRow key={line.id ?? line.variant_id} item={line} index={from + place} {...common} />
      ))}
      {left > 0 && (
        <FurtherDown place={<View style={{ height: left * ROW_HEIGHT }} />}>
          <OrderLineRows lines={lines} from={next} {...common} />
        </FurtherDown>
      )}
    </>
  );
}

const PART = 8;
/** As most rows have it. */
const ROW_HEIGHT = 116;
