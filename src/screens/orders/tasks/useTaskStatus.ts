import { useNow } from "@/core/hooks/useNow";
import { taskStatus } from "@/data/orders/taskStatus";

/** How urgent a task is now. */
export const useTaskStatus = (task: Parameters<typeof taskStatus>[0]) => ({
  text: useNow(() => taskStatus(task).text),
  color: useNow(() => taskStatus(task).color),
});
