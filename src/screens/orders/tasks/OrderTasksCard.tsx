import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { navigate } from "@/core/navigation";
import type { Task } from "@/data/orders/tasks";
import { CollapsibleBlock } from "@/kit/rows/CollapsibleBlock";
import { CardNB, CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { formatToDateTime } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface OrderTasksCardProps {
  tasks: readonly Task[];
  /** Called after a task was saved, since it may have been moved to another order. */
  taskChanged?: () => void;
}

/** An order's tasks. New ones are created from the menu in the order's header. */
export function OrderTasksCard({ tasks, taskChanged }: OrderTasksCardProps) {
  if (tasks.length === 0) return null;
  return (
    <CardNB>
      <CollapsibleBlock title={`${strings.tasks} (${tasks.length})`}>
        {tasks.map((task) => (
          <NativeTouchable
            key={task.id}
            onPress={() => navigate("Task", { id: task.id, title: task.title, taskChanged })}
            style={styles.row}
          >
            <View style={styles.texts}>
              <CustomText type="body-medium">{task.title}</CustomText>
              <CustomText>{task.description || strings.withoutDescription}</CustomText>
              <TaskState task={task} />
            </View>
            <View style={styles.badge}>
              <TarveloIcon name="bell" size={20} color={colors.primary} />
            </View>
          </NativeTouchable>
        ))}
      </CollapsibleBlock>
    </CardNB>
  );
}

const TaskState = ({ task }: { task: Task }) => (
  <CustomText type="caption1" color="secondaryText">
    {useNow(() => stateOf(task))}
  </CustomText>
);

function stateOf({ complete, deadline_at }: Task): string {
  if (complete) return strings.statuses.complited;
  const isLate = dayjs().diff(deadline_at, "second") > 0;
  return `${isLate ? strings.expired : strings.run} ${formatToDateTime(deadline_at, true)}`;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: colors.border,
  },
  texts: { flex: 1, gap: 4 },
  badge: { padding: 10, borderRadius: 20, backgroundColor: colors.blue_3 },
});
