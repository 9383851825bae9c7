import type { ScreenProps } from "@/core/navigation";
import { orderRecord } from "@/data/orders/orders";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";
import { OrderCard } from "./OrderCard";

/** An order by its id: at once what a list knows of it, then all. */
export function OrderScreen(props: ScreenProps<"Order">) {
  // A notice may name it as a text.
  const id = Number(props.route.params.id);
  const card = useRecord(orderRecord, id);

  if (!card.record) return <NoRecord card={card} />;
  return <OrderCard key={id} {...props} order={card.record} card={card} />;
}
