import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch } from "@/core/state";
import { catchUp, resendMessage } from "@/data/messages/chats";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { ShownMessage } from "./DialogMessage";

/** Once sent again, a message waits for news of itself: another try could deliver it twice. */
const resent = new WeakSet<ShownMessage>();

/** Whether a message has reached the customer, and why not. */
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
      // Without an answer only the chat can tell what has become of it.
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
