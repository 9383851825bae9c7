import type { ComponentProps } from "react";
import type { ScreenProps } from "@/core/navigation";
import type { Order } from "@/data/orders/order";
import { type Task, taskRecord } from "@/data/orders/tasks";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";
import { ExistingTask } from "./ExistingTask";
import { NewTask } from "./NewTask";

declare module "@/core/navigation" {
  interface Routes {
    Task: AcceptParams & {
      title: string;
      /** Left out for a new task. */
      id?: Task["id"];
      /** For a new task: its order, or null for none. */
      order_id?: Order["id"] | null;
      taskChanged?: () => void;
    };
  }
}

/** Shows and edits a task, or creates one. */
export function TaskScreen({ navigation, route }: ScreenProps<"Task">) {
  const { id, order_id, taskChanged } = route.params;
  if (id === undefined && order_id !== undefined)
    return <NewTask orderId={order_id} navigation={navigation} taskChanged={taskChanged} />;
  // In a notification the id may be a string or missing.
  return <OpenTask key={id} id={Number(id)} navigation={navigation} taskChanged={taskChanged} />;
}

function OpenTask({ id, ...props }: Pick<Task, "id"> & Omit<ComponentProps<typeof ExistingTask>, "task">) {
  const load = useRecord(taskRecord, id);
  return load.record ? <ExistingTask {...props} task={load.record} /> : <NoRecord load={load} />;
}
