import dayjs from "dayjs";
import { strings } from "@/texts/strings";
import type { ColorName } from "@/theme/palettes";
import type { Task } from "./tasks";

/** The status of a task. "Time to do" lasts from a minute before the deadline until an hour after it. */
export function taskStatus({ complete, deadline_at }: Pick<Task, "complete" | "deadline_at">): {
  text: string;
  color: ColorName;
} {
  const texts = strings.tasksStatuses;
  const minutes = dayjs().diff(deadline_at, "minute");
  if (complete) return { text: texts.completed, color: "gray_3" };
  if (minutes < 0) return { text: texts.unexpired, color: "green" };
  return minutes < 60 ? { text: texts.todo, color: "orange" } : { text: texts.expired, color: "danger" };
}
