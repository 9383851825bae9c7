import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { userByIdSelector } from "@/data/dictionarySelectors";
import type { Task } from "@/data/orders/tasks";
import { recordRow } from "@/kit/rows/recordRowStyles";
import { Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { formatToDateTime } from "@/texts/format";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { useTaskStatus } from "./useTaskStatus";

/** A row of the tasks list, which opens the task. */
export function TaskRow({ task }: { task: Task }) {
  const { id, title, description, complete, deadline_at, assignee_id, order_id, order } = task;
  const doer = useTypeSelector((state) => assignee_id && userByIdSelector(state, assignee_id)?.name);
  const status = useTaskStatus(task);
  const titleColor = complete ? "secondaryText" : "text";

  const deadline = useNow(() => formatToDateTime(deadline_at, true));
  const orderNumber = !!order_id && !!order?.number && `№${order.number}`;
  const number = orderNumber && (
    <CustomText type="caption1" color="secondaryText">
      {orderNumber}
    </CustomText>
  );

  return (
    <NativeTouchable
      onPress={() => navigate("Task", { id, title })}
      accessibilityLabel={spokenName(
        title,
        status.text,
        deadline,
        description,
        doer ? `${strings.doer}: ${doer}` : undefined,
        orderNumber,
      )}
      style={recordRow.row}
    >
      <View style={recordRow.line}>
        <Status text={status.text} backgroundColor={colors[status.color]} />
        <CustomText
          type="caption1"
          color={status.color === "danger" ? "danger" : "secondaryText"}
          style={recordRow.time}
        >
          {deadline}
        </CustomText>
      </View>
      <View style={recordRow.line}>
        <View style={styles.texts}>
          <CustomText numberOfLines={2} color={titleColor}>
            {title}
          </CustomText>
          {!!description && (
            <CustomText type="caption1" color="secondaryText" numberOfLines={2}>
              {description}
            </CustomText>
          )}
        </View>
        {!doer && number}
      </View>
      {!!doer && (
        <View style={recordRow.line}>
          <CustomText type="caption1" color={titleColor} numberOfLines={2} style={styles.texts}>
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
  texts: { flexShrink: 1, gap: 4 },
});
