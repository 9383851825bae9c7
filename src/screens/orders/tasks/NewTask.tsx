import dayjs from "dayjs";
import { useState } from "react";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { isSameText } from "@/core/requests/addOnce";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Order } from "@/data/orders/order";
import { createTask, createTasksThunk, getNewestTasks } from "@/data/orders/tasks";
import { RecordForm } from "@/kit/record/RecordForm";
import { useNewRecordForm } from "@/kit/record/useNewRecordForm";
import { strings } from "@/texts/strings";
import { TaskFields, type TaskForm } from "./TaskFields";

interface NewTaskProps {
  orderId?: Order["id"] | null;
  navigation: ScreenProps<"Task">["navigation"];
  taskChanged?: () => void;
}

export function NewTask({ orderId = null, navigation, taskChanged }: NewTaskProps) {
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("orders_info_editing"));
  const [blank] = useState<TaskForm>(() => ({
    title: "",
    description: "",
    deadline_at: dayjs().add(1, "hour").toISOString(),
    complete: false,
    assignee_id: null,
    order_id: orderId,
  }));

  const form = useNewRecordForm(blank, {
    to: "tasks",
    create: (task) => dispatch(createTask(task)),
    newest: () => dispatch(getNewestTasks()),
    isSame: (task, sent) =>
      isSameText(task.title, sent.title) &&
      task.order_id === sent.order_id &&
      dayjs(task.deadline_at).isSame(sent.deadline_at),
    toast: strings.successResponse,
    // Puts the task first in the list. After a reload it could be on a later page.
    onFound: (task) => dispatch(createTasksThunk.fulfilled(task, task)),
    onSaved: taskChanged,
  });
  useHeaderParams(navigation, { acceptFunction: mayEdit ? form.save : null });

  return (
    <RecordForm form={form}>
      <TaskFields form={form} navigation={navigation} isReadOnly={!mayEdit} withOrder={orderId === null} />
    </RecordForm>
  );
}
