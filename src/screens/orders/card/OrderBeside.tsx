import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import type { Order } from "@/data/orders/order";
import { getWidgets } from "@/data/orders/orderDocuments";
import { getTasks, orderTasksSelector } from "@/data/orders/tasks";
import { Collapsible } from "@/kit/basics/Collapsible";
import { useBeside } from "@/kit/record/useRecord";
import { NavigateRow } from "@/kit/rows/NavigateRow";
import { CardNB } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { OrderTasksCard } from "../tasks/OrderTasksCard";

interface BesideProps {
  order: Order;
  load: Parameters<typeof useBeside>[0];
  isShown?: boolean;
}

/** The tasks that belong to the order. */
export function OrderTasks({ order: { id }, load, isShown }: BesideProps) {
  useBeside(load, () => getTasks({ order_id: id }), isShown ? id : null);
  const tasks = useTypeSelector((state) => orderTasksSelector(state, id));
  return (
    <Collapsible isOpen={tasks.length > 0}>
      <OrderTasksCard tasks={tasks} />
    </Collapsible>
  );
}

/** The link to the order's widgets, which come from integrations of the store. */
export function OrderWidgets({ order: { id }, load }: BesideProps) {
  const { answer: widgets } = useBeside(load, () => getWidgets(id), id);
  if (!widgets?.length) return null;
  return (
    <CardNB>
      <NavigateRow
        label={strings.widgetsLabel}
        onPress={() => navigate("Widgets", { widgets, title: strings.widgetsLabel })}
      />
    </CardNB>
  );
}
