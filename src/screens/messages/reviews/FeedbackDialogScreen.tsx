/*
 * Shows one review as a conversation and lets the user answer it. The route's id loads the review,
 * the review gives the chat id, and that id loads the messages, which are then read from the
 * store. Opening an unread review marks it as read. An answer goes through the draft kept for this
 * review, and after a successful send the review and the totals are requested again. The input bar
 * is there only while the review is open and has a chat.
 */
import { useEffect, useRef } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { isSameText } from "@/core/requests/addOnce";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { NotificationTypes } from "@/data/account/notificationTypes";
import { usersSelector } from "@/data/dictionarySelectors";
import type { Message } from "@/data/messages/chat";
import { draftOf, type InputBarState, type Written } from "@/data/messages/drafts";
import {
  type Feedback,
  feedbackMessagesByChatIdSelector,
  feedbackRecord,
  getFeedbackChatMessages,
  getFeedbackTotals,
  markFeedbackMessagesAsRead,
  sendFeedbackMessage,
} from "@/data/messages/feedbacks";
import { sendOnce, settleDraft } from "@/data/messages/sending";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { NoRecord } from "@/kit/record/NoRecord";
import { useBeside, useRecord } from "@/kit/record/useRecord";
import { NotificationRow } from "@/kit/sharedComponentsIndex";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { colors, redesignColors } from "@/theme/palettes";
import { DialogMessage } from "../conversation/DialogMessage";
import { InputBar } from "../conversation/InputBar";
import { useLateMessages } from "../conversation/useLateMessages";
import { FeedbackAIGeneratorButton } from "./FeedbackAIGeneratorButton";
import { FeedbackRow } from "./FeedbackRow";
import { feedbackMessageLook } from "./feedbackMessageLook";
import { useSuggestion } from "./useSuggestion";

declare module "@/core/navigation" {
  interface Routes {
    FeedbackDialog: { feedbackId: Feedback["id"] };
  }
}

const texts = strings.feedback.dialog;

/** A review with its answers. */
export function FeedbackDialogScreen({ route }: ScreenProps<"FeedbackDialog">) {
  // Number turns "42" into 42 and leaves 42 as it is, so the record is looked up by a number in
  // both cases.
  const feedbackId = Number(route.params.feedbackId);
  const load = useRecord(feedbackRecord, feedbackId);
  const feedback = load.record;
  // Null until the review is loaded, and also for a review without a chat. In both cases the input
  // bar stays hidden.
  const chatId = feedback?.chat_id ?? null;
  // The messages can be requested only by the chat id, which comes with the review, so they are a
  // second load tied to the first one. The 0 only fills the request's id while there is no chat.
  const messagesLoad = useBeside(load, () => getFeedbackChatMessages({ id: chatId ?? 0, isBackground: true }), chatId);
  const messages = useTypeSelector((state) => feedbackMessagesByChatIdSelector(state, chatId));
  const currentUserId = useTypeSelector((state) => state.loginData.currentUserId);
  const staff = useTypeSelector(usersSelector);
  const list = useRef<ScrollView>(null);
  // This hook runs before the early return below, because React needs the same hooks in the same
  // order on each render. It accepts a review that is still undefined.
  useReading(feedback);

  if (!feedback) return <NoRecord load={load} />;
  // A closed review keeps its messages on screen but loses both the warning and the input bar.
  const isClosed = feedback.state === "completed" || feedback.state === "rejected";
  // One failure is shown at a time, and that of the review comes first. The repeat button calls
  // the review's refresh for either of them.
  const failure = load.failure ?? messagesLoad.failure;

  // The list scrolls to its end whenever its content changes size, so a new message comes into
  // view. The messages are copied before they are reversed, because reverse works in place and
  // would reorder the array that came from the selector.
  return (
    <View style={styles.screen}>
      <ScrollView
        ref={list}
        refreshControl={<RefreshControl refreshing={load.refreshing} onRefresh={load.refresh} />}
        onContentSizeChange={() => list.current?.scrollToEnd()}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {failure && <LoadFailure failure={failure} repeat={load.refresh} />}
        <FeedbackRow item={feedback} visibleComment={false} />
        {!isClosed && (
          <View style={styles.notice}>
            <NotificationRow item={{ type: NotificationTypes.Warning, text: texts.notification.warn }} />
          </View>
        )}
        {[...messages].reverse().map((message) => (
          <DialogMessage
            key={message.id}
            message={message}
            {...feedbackMessageLook(message, { buyer: feedback.user_name, currentUserId, staff })}
          />
        ))}
        {messagesLoad.refreshing && !messages.length && <ActivityIndicator size="large" color={colors.loader} />}
      </ScrollView>
      {!isClosed && chatId !== null && (
        <Answer feedbackId={feedbackId} chatId={chatId} messages={messages} onSent={load.refreshQuietly} />
      )}
    </View>
  );
}

/** Marks the review as read, and updates the number of new ones. */
function useReading(feedback?: Feedback) {
  const dispatch = useAppDispatch();
  const chatId = feedback?.chat_id;
  // The flag is compared with the text "false", not with a boolean. A review that is not loaded
  // yet gives undefined and does not count as unread.
  const isUnread = feedback?.was_viewed === "false";
  // The effect depends on the chat id alone: it runs when the id arrives or changes, not on later
  // updates of the same review. The totals are requested only after the marking has succeeded, so
  // that they can reflect it. Failures are ignored, as nothing on the screen waits for this.
  useEffect(() => {
    if (!chatId || !isUnread) return;
    dispatch(markFeedbackMessagesAsRead(chatId))
      .then(() => dispatch(getFeedbackTotals()))
      .catch(() => undefined);
  }, [chatId]);
}

interface AnswerProps {
  feedbackId: Feedback["id"];
  chatId: number;
  messages: Message[];
  /**
   * Called once an answer has been sent, not when sending has failed.
   */
  onSent: () => void;
}

/**
 * Joins the input bar, the suggestion button and the sending around one draft, so that all of them
 * work with the same text.
 */
function Answer({ feedbackId, chatId, messages, onSent }: AnswerProps) {
  const dispatch = useAppDispatch();
  const currentUserId = useTypeSelector((state) => state.loginData.currentUserId);
  // Both the sending and the settling of a draft use this description. An empty list is given as
  // undefined, because it may only mean that the messages have not arrived yet. Two messages count
  // as the same only if the current user wrote the one in the chat and the texts match, so a
  // buyer's identical words are not taken for the answer.
  const conversation = {
    draft: useTypeSelector(draftOf(`feedback/${feedbackId}`)),
    to: `feedbacks/${feedbackId}`,
    known: messages.length ? messages : undefined,
    newest: () => dispatch(getFeedbackChatMessages({ id: chatId })),
    isSame: ({ owner_id, message_body }: Message, text: string) =>
      owner_id === currentUserId && isSameText(message_body, text),
  };
  const { draft } = conversation;
  const { generate, isGenerating } = useSuggestion(feedbackId, draft);
  useLateMessages(draft, messages, () => dispatch(settleDraft(conversation, messages)));

  // The order matters: the event, the refresh and the totals follow only a successful send. On
  // failure the keyboard is hidden and the error is thrown on, so that the input bar's call is
  // rejected too. The last request is not awaited and its failure is ignored, since the answer has
  // been sent by then.
  const send = async (written: InputBarState) => {
    const { aiMessageGenerated } = written;
    const add = ({ message: body }: Written) =>
      dispatch(
        sendFeedbackMessage({ id: chatId, body, message_body_generated_by_ai: aiMessageGenerated, rejected: false }),
      );
    try {
      await dispatch(sendOnce(conversation, written, add));
    } catch (failure) {
      keyboard.hide();
      throw failure;
    }
    trackEvent(aiMessageGenerated ? "send_ai_generated_feedback_to_messengers" : "send_input_feedback_to_messengers");
    // The answer changes the review's state and the totals.
    onSent();
    dispatch(getFeedbackTotals()).catch(() => undefined);
  };

  return (
    <InputBar
      draft={draft}
      onSendMessage={send}
      withAttachmentPicker={false}
      withAudioRecorder={false}
      inputPlaceholder={texts.inputPlaceholder}
    >
      <FeedbackAIGeneratorButton onGeneratePress={generate} generating={isGenerating} />
    </InputBar>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: redesignColors.backgroundCommonColor },
  content: { paddingBottom: 8 },
  notice: { paddingHorizontal: 12 },
});
