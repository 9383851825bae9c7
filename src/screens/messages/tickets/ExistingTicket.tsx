import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenNavigation } from "@/core/navigation";
import { useOnSight } from "@/core/navigation/useOnSight";
import { whenInSight } from "@/core/navigation/whenInSight";
import { removeDisplayedNotifications } from "@/core/notices/shownNotices";
import { isSameText } from "@/core/requests/addOnce";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { draftOf, type InputBarState, type Written } from "@/data/messages/drafts";
import { sendOnce, settleDraft } from "@/data/messages/sending";
import type { Ticket, TicketMessage } from "@/data/messages/ticket";
import { TicketStatuses } from "@/data/messages/ticketStatuses";
import {
  addTicketMessage,
  closeTicket,
  deleteUnreadTicket,
  getTicketMessages,
  isTicketUnread,
  rateTicket,
  ticketRecord,
} from "@/data/messages/tickets";
import { ChatList, type ChatListHandle } from "@/kit/lists/ChatList";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { NoRecord } from "@/kit/record/NoRecord";
import { useBeside, useRecord } from "@/kit/record/useRecord";
import { TextButton } from "@/kit/uiKitIndex";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { DialogMessage } from "../conversation/DialogMessage";
import { InputBar } from "../conversation/InputBar";
import { useLateMessages } from "../conversation/useLateMessages";
import { ArchivedTicket } from "./ArchivedTicket";
import { TicketRate } from "./TicketRate";
import { uploadToTicket } from "./uploadToTicket";

/** The conversation with the support team in one ticket. */
export function ExistingTicket({ id }: { id: Ticket["id"] }) {
  const dispatch = useAppDispatch();
  const [isChanging, runOnce] = useRunOnce();
  const load = useRecord(ticketRecord, id);
  // The screen shows a failure itself. After a sent message a toast would look as if that had failed.
  const messagesLoad = useBeside(load, () => getTicketMessages({ id, isBackground: true }), id);
  const messages = useTypeSelector((state) => state.tickets.messages[id]);
  const list = useRef<ChatListHandle>(null);
  const ticket = load.record;

  useLeaving(load.failure === "gone" || load.failure === "noAccess");
  useReading(id, load.refreshQuietly);

  const conversation = {
    draft: useTypeSelector(draftOf(`ticket/${id}`)),
    to: `tickets/${id}`,
    known: messages,
    newest: () => dispatch(getTicketMessages({ id })),
    isSame: (one: TicketMessage, text: string, files: readonly unknown[]) =>
      isOwn(one) && isSameText(one.message, text) && (one.attachments?.length ?? 0) === files.length,
  };
  const { draft } = conversation;
  useLateMessages(draft, messages, () => dispatch(settleDraft(conversation, messages)));
  const send = async (written: InputBarState) => {
    trackEvent("send_message_to_tickets");
    const add = ({ message, blob_ids }: Written) =>
      dispatch(addTicketMessage({ ticketId: id, data: { message, file_ids: blob_ids } }));
    try {
      await dispatch(sendOnce(conversation, written, add));
    } catch (failure) {
      keyboard.hide();
      throw failure;
    }
    messagesLoad.refreshQuietly();
    // A new message reopens the ticket.
    if (ticket?.status === TicketStatuses.Closed) load.refreshQuietly();
  };

  const change = (request: CompoundAction<Promise<Ticket>>) => {
    keyboard.hide();
    runOnce(() => dispatch(request));
  };

  if (!ticket) return <NoRecord load={load} />;
  const { status, opinion } = ticket;
  const isOpen = status === TicketStatuses.Open || status === TicketStatuses.Waiting;

  return (
    <View style={styles.screen}>
      {messages ? (
        <>
          {messagesLoad.failure && <LoadFailure failure={messagesLoad.failure} repeat={messagesLoad.refresh} />}
          <ChatList
            ref={list}
            messages={[...messages].reverse()}
            renderItem={renderMessage}
            refreshControl={<RefreshControl refreshing={messagesLoad.refreshing} onRefresh={messagesLoad.refresh} />}
            footer={
              // Scrolls to these buttons, which low screens would otherwise hide.
              <View style={styles.foot} onLayout={() => list.current?.toNewest()}>
                {isOpen && (
                  <TextButton
                    title={strings.ticketRate.acceptButton}
                    onPress={() => change(closeTicket(id))}
                    disabled={isChanging}
                  />
                )}
                {status === TicketStatuses.Closed && !opinion && (
                  <TicketRate onRateTicket={(data) => change(rateTicket({ id, data }))} disabled={isChanging} />
                )}
              </View>
            }
          />
        </>
      ) : (
        <NoRecord load={messagesLoad} />
      )}
      {status === TicketStatuses.Archived ? (
        <ArchivedTicket ticket={ticket} />
      ) : (
        <InputBar
          draft={draft}
          onSendMessage={send}
          uploadAttachment={(file) => dispatch(uploadToTicket(file))}
          withAudioRecorder={false}
        />
      )}
    </View>
  );
}

const isOwn = ({ user, manager }: TicketMessage) => !!user || !manager;

const renderMessage = (message: TicketMessage) =>
  isOwn(message) ? (
    <DialogMessage message={message} isOwn side="right" background="#e5eff9" withAvatar={false} />
  ) : (
    <DialogMessage message={message} title={message.manager?.full_name} />
  );

/** Closes the screen if the ticket can't be shown: it is gone, or access was refused. */
function useLeaving(isRefused: boolean) {
  const navigation = useNavigation<ScreenNavigation>();
  useEffect(() => {
    if (isRefused) whenInSight(navigation, navigation.goBack);
  }, [isRefused]);
}

/** Marks the ticket as read while it is in sight, and loads new answers. */
function useReading(id: Ticket["id"], refresh: () => void) {
  const dispatch = useAppDispatch();
  const accountId = useTypeSelector((state) => state.loginData.currentAccountId) ?? 0;
  const isUnread = useTypeSelector((state) => isTicketUnread(state, id));
  useOnSight(() => {
    dispatch(removeDisplayedNotifications({ ticket_id: id }));
    if (!isUnread) return;
    dispatch(deleteUnreadTicket({ accountId, ticketId: id }));
    refresh();
  }, isUnread);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: redesignColors.backgroundCommonColor },
  foot: { padding: 16 },
});
