import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch } from "@/core/state";
import { catchUp, resendMessage } from "@/data/messages/chats";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { ShownMessage } from "./DialogMessage";

/** Resent messages. Until their status changes, another try could deliver them twice. */
const resent = new WeakSet<ShownMessage>();

/** The delivery status of a message. For a failed one it explains the reason and offers to resend it. */
export function DeliveryStatus({ message }: { message: ShownMessage }) {
  const dispatch = useAppDispatch();
  const { status, error_description, chat_id: chat = 0, id } = message;
  const hasFailed = status === "error" || status === "to_resend";

  const resend = async () => {
    if (resent.has(message)) return;
    resent.add(message);
    try {
      await dispatch(resendMessage({ id: chat, message_id: id }));
    } catch (error) {
      // If the answer was lost, the chat is loaded to learn the message's status.
      const isKnown =
        !!(error as RequestFailure).response ||
        (await dispatch(catchUp(chat)).then(
          () => true,
          () => false,
        ));
      if (isKnown) resent.delete(message);
    }
  };
  const explain = () =>
    alert(strings.spoken.notDelivered, error_description || strings.errors.unknownError, [
      { text: strings.buttons.close, style: "cancel" },
      ...(status === "to_resend" && !resent.has(message) ? [{ text: strings.buttons.resend, onPress: resend }] : []),
    ]);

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
