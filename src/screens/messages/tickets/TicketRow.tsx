import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import type { Ticket } from "@/data/messages/ticket";
import { TicketStatuses, ticketStatusesColors } from "@/data/messages/ticketStatuses";
import { isTicketUnread } from "@/data/messages/tickets";
import { recordRow } from "@/kit/rows/recordRowStyles";
import { Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { formatToDateTime } from "@/texts/format";
import { strings } from "@/texts/strings";
import { UnreadDot } from "../UnreadDot";

export function TicketRow({ id, status, subject, user_attended_at }: Ticket) {
  const isUnread = useTypeSelector((state) => isTicketUnread(state, id));
  const time = useNow(() => user_attended_at && formatToDateTime(user_attended_at));
  const color = status === TicketStatuses.Archived ? "gray_3" : "text";

  return (
    <NativeTouchable onPress={() => navigate("Ticket", { id })} style={recordRow.row}>
      <View style={styles.line}>
        <Status text={strings[`ticket${status}`]} backgroundColor={ticketStatusesColors[status]} />
        {!!time && (
          <CustomText type="caption1" color="secondaryText">
            {time}
          </CustomText>
        )}
      </View>
      <CustomText type="caption1" color="secondaryText">
        {`№${id}`}
      </CustomText>
      <View style={styles.line}>
        <CustomText type="body-medium" numberOfLines={2} color={color} style={styles.subject}>
          {subject}
        </CustomText>
        {isUnread && <UnreadDot />}
      </View>
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  subject: { flexShrink: 1 },
});
