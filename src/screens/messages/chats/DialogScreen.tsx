import { useRef, useSyncExternalStore } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import { useOnSight } from "@/core/navigation/useOnSight";
import { removeDisplayedNotifications } from "@/core/notices/shownNotices";
import { useOutdated } from "@/core/requests/outdated";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { usersSelector } from "@/data/dictionarySelectors";
import { loadAttachment } from "@/data/messages/attachments";
import type { Chat, Message } from "@/data/messages/chat";
import {
  chatClientsSelectors,
  chatRecord,
  getClientsChatsInfo,
  markMessagesAsReaded,
  messagesList,
} from "@/data/messages/chats";
import type { Written } from "@/data/messages/drafts";
import { chatDraft, sendInChat, settleLost } from "@/data/messages/sending";
import { ChatList, type ChatListHandle } from "@/kit/lists/ChatList";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { usePagedList } from "@/kit/lists/usePagedList";
import { NoRecord } from "@/kit/record/NoRecord";
import { useBeside, useRecord } from "@/kit/record/useRecord";
import { afterFirstPicture } from "@/platform/firstPicture";
import { presence } from "@/platform/presence";
import { redesignColors } from "@/theme/palettes";
import { DialogMessage } from "../conversation/DialogMessage";
import { InputBar } from "../conversation/InputBar";
import { useLateMessages } from "../conversation/useLateMessages";
import { ChannelNotice } from "./ChannelNotice";
import { getClientName, isChannelArchived, isChannelInactive } from "./chatTexts";
import { messageLook } from "./messageLook";

declare module "@/core/navigation" {
  interface Routes {
    Dialog: { id: Chat["id"]; fromOrder?: boolean };
  }
}

/** A chat with one customer through one channel. */
export function DialogScreen({ route }: ScreenProps<"Dialog">) {
  const dispatch = useAppDispatch();
  const id = Number(route.params.id);
  const load = useRecord(chatRecord, id);
  const draft = useTypeSelector(chatDraft(id));
  const messages = usePagedList(messagesList(id));
  const list = useRef<ChatListHandle>(null);
  const chat = load.record;
  const clientIds = chat?.client_ids ?? [];
  // Also on each return: the user may have renamed the client on its card.
  useBeside(load, () => getClientsChatsInfo(clientIds), clientIds.join() || null);
  const channel = useTypeSelector((state) => state.messages.channels.find(({ handle }) => handle === chat?.handle));
  const connections = useTypeSelector((state) => state.messages.connections);
  const clientName = getClientName(chat, useTypeSelector(chatClientsSelectors.selectEntities));
  const currentUserId = useTypeSelector((state) => state.loginData.currentUserId);
  const staff = useTypeSelector(usersSelector);
  const known = { handle: chat?.handle, clientName, currentUserId, staff };

  useReading(load);

  // The web socket delivers messages only while a chat screen is in front and the connection is open. A phone notices late
  // that it was closed in the background: by then the user may have tapped the message's notification.
  const isOpened = useRef(false);
  useOnSight(() => {
    dispatch(removeDisplayedNotifications({ chat_id: id }));
    if (isOpened.current) {
      messages.restart();
      // Loads `readed` again, so that `useReading` marks the new messages as read.
      load.refreshQuietly();
    }
    isOpened.current = true;
  }, `${connections} ${useOutdated()}`);
  useLateMessages(draft, messages.rows, () => dispatch(settleLost(id)));

  const send = async (written: Written) => {
    await dispatch(sendInChat(id, written)).catch((error) => {
      Keyboard.dismiss();
      throw error;
    });
    trackEvent("send_message_to_messengers");
    // The list scrolls after the message is laid out.
    afterFirstPicture(() => list.current?.toNewest());
  };
  const jumpTo = useStableCallback((message: number) => list.current?.jumpTo(message));

  // Memoised by the compiler here: messages don't render again when a new one arrives.
  const renderMessage = (message: Message) => (
    <DialogMessage message={message} {...messageLook(message, known)} onRepliedPress={jumpTo} />
  );

  if (!chat) return <NoRecord load={load} />;
  const hasStopped = isChannelInactive(channel) || isChannelArchived(channel);
  const oldestFirst = [...messages.rows].reverse();

  return (
    <View style={styles.screen}>
      {messages.rows.length > 0 || (!messages.refreshing && !messages.failure) ? (
        <>
          {messages.failure && <LoadFailure failure={messages.failure} repeat={messages.refresh} />}
          <ChatList
            ref={list}
            messages={oldestFirst}
            renderItem={renderMessage}
            loadOlder={messages.loadMore}
            // The first message may come by the web socket while the first page is still loading.
            older={messages.refreshing || messages.loadingMore ? "loading" : messages.moreFailure && "failed"}
            footer={
              hasStopped ? (
                <ChannelNotice handle={chat.handle} isArchived={isChannelArchived(channel)} />
              ) : (
                <View style={styles.end} />
              )
            }
          />
        </>
      ) : (
        <NoRecord load={messages} />
      )}
      {chat.active && !hasStopped && (
        <InputBar
          draft={draft}
          onSendMessage={send}
          uploadAttachment={(file) => dispatch(loadAttachment(file))}
          attachmentLimit={chat.handle === "avito" ? 0 : 1}
        />
      )}
    </View>
  );
}

/**
 * Marks the chat as read while it is in sight, and again for each new message. The web socket also brings messages while the
 * app is locked or in the background: nobody has read these.
 */
function useReading({ record, isWhole }: { record?: Chat; isWhole: boolean }) {
  const dispatch = useAppDispatch();
  const isThere = useSyncExternalStore(presence.onChange, presence.isThere);
  const isUnread = isThere && isWhole && record?.readed === false;
  useOnSight(() => {
    if (record && isUnread) dispatch(markMessagesAsReaded(record.id)).catch(() => undefined);
  }, isUnread && record?.messages[0]?.id);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: redesignColors.backgroundCommonColor },
  end: { height: 8 },
});
