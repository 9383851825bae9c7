import { addOnce, isSameText, takeLate } from "@/core/requests/addOnce";
import type { RequestFailure } from "@/core/requests/requests";
import type { CompoundAction, RootState } from "@/core/state";
import { isInStep, takeStep } from "@/core/work";
import type { Chat, Message } from "./chat";
import { catchUp, chatRecord, loadMessages, messagesList, resendMessage, sendMessage } from "./chats";
import { addedTo, draftActions, draftOf, type InputBarState, selectDraft, type Written } from "./drafts";

interface WithId {
  id: number;
}

/** A conversation, and how a sent message is recognised in it. */
interface Conversation<Item extends WithId> {
  /** The key of its draft, see `draftOf`. */
  draft: string;
  /** Its key for `addOnce`. */
  to: string;
  isSame: (item: Item, text: string, files: readonly unknown[]) => boolean;
}

interface LoadedConversation<Item extends WithId> extends Conversation<Item> {
  known?: readonly WithId[];
  newest: () => Promise<readonly Item[]>;
}

/**
 * Sends a message without duplicates. If its text begins with an earlier message that was restored after a failure, the
 * conversation is loaded first: if the server had received that one, only the rest is sent.
 */
export const sendOnce =
  <Item extends WithId>(
    { known, newest, ...conversation }: LoadedConversation<Item>,
    written: Written,
    send: (left: Written) => Promise<unknown>,
  ): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { draft, to, isSame } = conversation;
    const sending = () => selectDraft(getState(), draft).sending ?? written;
    let loaded: readonly Item[] | undefined;
    if (returnedIn(sending())) {
      loaded = await newest();
      dispatch(settleDraft(conversation, loaded));
    }
    const { message, blob_ids } = sending();
    if (!message && !blob_ids.length) return;
    const addition = { to, known: loaded ?? known, newest, isSame: (item: Item) => isSame(item, message, blob_ids) };
    const request = () => {
      dispatch(draftActions.requestSent({ draft }));
      return send({ message, blob_ids });
    };
    await dispatch(addOnce(addition, request));
  };

/** Removes a restored message from the input if it is among the conversation's messages after all. */
export const settleDraft =
  <Item extends WithId>({ draft, to, isSame }: Conversation<Item>, messages: readonly Item[] = []): CompoundAction =>
  (dispatch, getState) => {
    const { sending, ...idle } = selectDraft(getState(), draft);
    const returned = returnedIn(sending ?? idle);
    if (sending && !returned) return;
    const { message, blob_ids } = returned ?? idle;
    const late = dispatch(takeLate(to, messages, (item) => isSame(item, message, blob_ids)));
    if (late) dispatch(draftActions.returnedArrived({ draft, arrived: { message, blob_ids } }));
  };

/** The restored message at the start of the text, if something was added to it. */
const returnedIn = ({ message, blob_ids, returned }: Pick<InputBarState, "returned" | keyof Written>) => {
  const added = returned && addedTo(returned.message, message);
  if (!returned || added === undefined) return undefined;
  const hasMore = added !== "" || blob_ids.some((blob) => !returned.blob_ids.includes(blob));
  return hasMore ? returned : undefined;
};

export const chatDraft = (id: Chat["id"]) => draftOf(`chat/${id}`);

/** Sends a message to a chat without duplicates. Rejects if the server hasn't received it. */
export const sendInChat =
  (id: Chat["id"], written: Written): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const conversation = inChat(id, getState());
    const newest = async () => {
      await dispatch(messagesList(id).browsed.load(1, undefined));
      return messagesIn(getState(), id);
    };
    const known = [{ id: lastIn(getState(), id) }];
    const send = async ({ message, blob_ids }: Written) => {
      const before = lastIn(getState(), id);
      await dispatch(sendMessage({ id, body: message, blob_ids }));
      // The web socket usually brings the message before this answer. It may be closed.
      const hasArrived = messagesIn(getState(), id).some(
        (one) => one.id > before && conversation.isSame(one, message, blob_ids),
      );
      if (!hasArrived) dispatch(catchUp(id)).catch(() => undefined);
    };
    await dispatch(sendOnce({ ...conversation, known, newest }, written, send));
  };

/**
 * Resends a failed message, unless it needs that no longer: the answer to an earlier try may have been lost, so its status is
 * loaded first.
 */
export const resendInChat = (id: Chat["id"], messageId: Message["id"]) =>
  takeStep([resendingOf(messageId)], async (dispatch, getState) => {
    await dispatch(loadMessages(id, 1, { to: messageId }));
    if (messagesIn(getState(), id).find((one) => one.id === messageId)?.status !== "to_resend") return;
    await dispatch(resendMessage({ id, message_id: messageId })).catch((failure: RequestFailure) => {
      if (!failure.isInDoubt) throw failure;
    });
    // The service changes the status only after the delivery: until then another try would deliver the message twice.
    await new Promise((resolve) => setTimeout(resolve, DELIVERY_TIME));
  });

export const isBeingResent = (state: RootState, messageId: Message["id"]) => isInStep(state, resendingOf(messageId));

const resendingOf = (messageId: Message["id"]) => `messages/${messageId}/resending`;

/** In milliseconds. */
const DELIVERY_TIME = 10_000;

export const settleLost =
  (id: Chat["id"]): CompoundAction =>
  (dispatch, getState) =>
    dispatch(settleDraft(inChat(id, getState()), messagesIn(getState(), id)));

const inChat = (id: Chat["id"], state: RootState): Conversation<Message> => ({
  draft: chatDraft(id)(state),
  to: `messages/${id}`,
  isSame: ({ owner_id, message_body, attachments }, text, files) =>
    owner_id === state.loginData.currentUserId &&
    isSameText(message_body, text) &&
    (attachments?.length ?? 0) === files.length,
});

const messagesIn = (state: RootState, id: Chat["id"]) => messagesList(id).browsed.rows(state);

const lastIn = (state: RootState, id: Chat["id"]) =>
  Math.max(0, messagesIn(state, id)[0]?.id ?? 0, chatRecord.select(state, id)?.messages[0]?.id ?? 0);
