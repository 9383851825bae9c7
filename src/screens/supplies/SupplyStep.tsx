import dayjs from "dayjs";
import { useNow } from "@/core/hooks/useNow";
import type { Order } from "@/data/orders/order";
import type { Supply } from "@/data/supplies/supplies";
import { BottomStickyButton } from "@/kit/uiKitIndex";
import { formatToDate } from "@/texts/format";
import { strings } from "@/texts/strings";
import { isWildberries, leftOrders, type NextStep } from "./supplyState";

interface SupplyStepProps {
  supply: Supply;
  orders: readonly Order[];
  next: NextStep;
  /** No other step is running, and the orders are up to date. */
  isReady: boolean;
  onPress: () => void;
}

/** The button for the next step of a supply. */
export function SupplyStep({ supply, orders, next, isReady, onPress }: SupplyStepProps) {
  const { buttons, supplies } = strings;
  const { deliver_at } = supply;
  const isToday = useNow(() => !!deliver_at && dayjs().isSame(deliver_at, "day"));
  const isLate = useNow(() => !!deliver_at && dayjs().isAfter(deliver_at, "day"));
  if (leftOrders(orders).length === 0) return null;

  const actText = isToday
    ? supplies.ozon.formAct
    : isLate
      ? supplies.timeIsUp
      : supplies.ozon.waitAct(deliver_at && formatToDate(deliver_at));
  const isAct = next === "act";

  return (
    <BottomStickyButton
      description={isAct ? actText : supplies[isWildberries(supply) ? "wb" : "ozon"].changeStatuses}
      buttonText={isAct ? buttons.formAct : buttons.changeStatuses}
      onPress={onPress}
      disabled={!isReady || (isAct && !isToday)}
      fetching={!isReady}
    />
  );
}
