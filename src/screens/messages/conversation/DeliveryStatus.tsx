import { ActivityIndicator } from "react-native";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { isBeingResent, resendInChat } from "@/data/messages/sending";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { ShownMessage } from "./DialogMessage";

/** The delivery status of a message. For a failed one it explains the reason and offers to resend it. */
export function DeliveryStatus({ message }: { message: ShownMessage }) {
  const dispatch = useAppDispatch();
  const { status, error_description, chat_id: chat = 0, id } = message;
  const hasFailed = status === "error" || status === "to_resend";

  const isBeingSent = useTypeSelector((state) => isBeingResent(state, id));

  // A toast has shown the reason of a failure.
  const resend = () => dispatch(resendInChat(chat, id)).catch(() => undefined);
  const explain = () =>
    alert(strings.spoken.notDelivered, error_description || strings.errors.unknownError, [
      { text: strings.buttons.close, style: "cancel" },
      ...(status === "to_resend" ? [{ text: strings.buttons.resend, onPress: resend }] : []),
    ]);

  if (hasFailed && isBeingSent)
    return <ActivityIndicator size={16} color={colors.loader} accessibilityLabel={strings.send} />;
  if (hasFailed) {
    return (
      <NativeTouchable onPress={explain} accessibilityLabel={strings.spoken.notDelivered} hitSlop={14}>
        <TarveloIcon name="warning-fill" size={16} color={colors.danger} />
      </NativeTouchable>
    );
  }
  const isDelivered = status === "complete";
  return (
    <TarveloIcon
      name={isDelivered ? "circle-check" : "check"}
      size={16}
      color={colors.secondaryText}
      accessibilityLabel={isDelivered ? strings.spoken.delivered : strings.spoken.sent}
    />
  );
}
