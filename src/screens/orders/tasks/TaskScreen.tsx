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
      /** Left out for a new task, and by notifications. */
      task?: Task;
      /** Given by notifications in place of `task`. */
      id?: Task["id"];
      /** For a new task: its order, or null for none. */
      order_id?: Order["id"] | null;
      taskChanged?: () => void;
    };
  }
}

/** Shows and edits a task, or creates one. */
export function TaskScreen({ navigation, route }: ScreenProps<"Task">) {
  const { task, id, order_id, taskChanged } = route.params;
  if (task) return <ExistingTask key={task.id} task={task} navigation={navigation} taskChanged={taskChanged} />;
  if (id === undefined && order_id !== undefined)
    return <NewTask orderId={order_id} navigation={navigation} taskChanged={taskChanged} />;
  // In a notification the id may be a string or missing.
  return <NamedTask key={id} id={Number(id)} navigation={navigation} />;
}

function NamedTask({ id, navigation }: Pick<Task, "id"> & Pick<ScreenProps<"Task">, "navigation">) {
  const load = useLoad(() => findTask(id), id);
  if (load.answer) return <ExistingTask task={load.answer} navigation={navigation} />;
  return <NoRecord load={load.answer === null ? { ...load, failure: "gone" } : load} />;
}
