import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { userByIdSelector } from "@/data/dictionarySelectors";
import { taskStatus } from "@/data/orders/taskStatus";
import type { Task } from "@/data/orders/tasks";
import { Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { formatToDateTime } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** A task in a list; opens its card. */
export function TaskRow({ task }: { task: Task }) {
  const { title, description, complete, deadline_at, assignee_id, order_id, order } = task;
  const doer = useTypeSelector((state) => assignee_id && userByIdSelector(state, assignee_id)?.name);
  const status = taskStatus(task);
  const titleColor = complete ? "secondaryText" : "text";

  const number = !!order_id && !!order?.number && (
    <CustomText type="caption1" color="secondaryText">
      {`№${order.number}`}
    </CustomText>
  );

  return (
    <NativeTouchable onPress={() => navigate("Task", { task, title })} style={styles.row}>
      <View style={styles.line}>
        <Status text={status.text} backgroundColor={colors[status.color]} />
        <CustomText type="caption1" color={status.color === "danger" ? "danger" : "secondaryText"}>
          {formatToDateTime(deadline_at, true)}
        </CustomText>
      </View>
      <View style={styles.line}>
        <View style={styles.texts}>
          <CustomText numberOfLines={1} color={titleColor}>
            {title}
          </CustomText>
          {!!description && (
            <CustomText type="caption1" color="secondaryText" numberOfLines={1}>
              {description}
            </CustomText>
          )}
        </View>
        {!doer && number}
      </View>
      {!!doer && (
        <View style={styles.line}>
          <CustomText type="caption1" color={titleColor} numberOfLines={1} style={styles.texts}>
            <CustomText type="caption1" color="secondaryText">{`${strings.doer}: `}</CustomText>
            {doer}
          </CustomText>
          {number}
        </View>
      )}
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  line: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
  texts: { flexShrink: 1, gap: 4 },
});
