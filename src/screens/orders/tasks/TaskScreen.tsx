import type { ScreenProps } from "@/core/navigation";
import type { Order } from "@/data/orders/order";
import { findTask, type Task } from "@/data/orders/tasks";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { useLoad } from "@/kit/lists/useLoad";
import { NoRecord } from "@/kit/record/NoRecord";
import { ExistingTask } from "./ExistingTask";
import { NewTask } from "./NewTask";

declare module "@/core/navigation" {
  interface Routes {
    Task: AcceptParams & {
      title: string;
      /** None for a new task. */
      task?: Task;
      /** What a notice knows of a task. */
      id?: Task["id"];
      /** The order of a new task; null for one that belongs to none. */
      order_id?: Order["id"] | null;
      taskChanged?: () => void;
    };
  }
}

/** The card of a task. The check in the header saves. */
export function TaskScreen({ navigation, route }: ScreenProps<"Task">) {
  const { task, id, order_id, taskChanged } = route.params;
  if (task) return <ExistingTask key={task.id} task={task} navigation={navigation} taskChanged={taskChanged} />;
  if (id === undefined && order_id !== undefined)
    return <NewTask orderId={order_id} navigation={navigation} taskChanged={taskChanged} />;
  // A notice may name it as a text, or not at all.
  return <NamedTask key={id} id={Number(id)} navigation={navigation} />;
}

function NamedTask({ id, navigation }: Pick<Task, "id"> & Pick<ScreenProps<"Task">, "navigation">) {
  const card = useLoad(() => findTask(id), id);
  if (card.answer) return <ExistingTask task={card.answer} navigation={navigation} />;
  return <NoRecord card={card.answer === null ? { ...card, failure: "gone" } : card} />;
}
