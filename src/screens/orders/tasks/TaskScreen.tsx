import type { ScreenProps } from "@/core/navigation";
import type { Order } from "@/data/orders/order";
import type { Task } from "@/data/orders/tasks";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { ExistingTask } from "./ExistingTask";
import { NewTask } from "./NewTask";

declare module "@/core/navigation" {
  interface Routes {
    Task: AcceptParams & {
      title: string;
      /** None for a new task. */
      task?: Task;
      /** The order of a new task. */
      order_id?: Order["id"] | null;
      taskChanged?: () => void;
    };
  }
}

/** The card of a task. The check in the header saves. */
export function TaskScreen({ navigation, route }: ScreenProps<"Task">) {
  const { task, order_id, taskChanged } = route.params;
  return task ? (
    <ExistingTask key={task.id} task={task} navigation={navigation} taskChanged={taskChanged} />
  ) : (
    <NewTask orderId={order_id} navigation={navigation} taskChanged={taskChanged} />
  );
}
