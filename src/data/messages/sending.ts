import { addOnce, takeLate } from "@/core/requests/addOnce";
import type { CompoundAction, RootState } from "@/core/state";
import type { Chat, Message } from "./chat";
import { catchUp, chatRecord, messagesList, sendMessage } from "./chats";
import { type BlobId, draftActions, draftOf, selectDraft } from "./drafts";

export const chatDraft = (id: Chat["id"]) => draftOf(`chat/${id}`);

/** Sends a message into a chat, once, and ends when it stands there; it rejects when it has not arrived. */
export const sendInChat =
  ({ id, ...message }: { id: Chat["id"]; body: string; blob_ids: BlobId[] }): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const isSame = isOwn(message, getState());
    const before = lastIn(getState(), id);
    const newest = async () => {
      await dispatch(catchUp(id));
      return messagesIn(getState(), id);
    };
    const chat = { to: placeOf(id), known: [{ id: before }], newest, isSame };
    await dispatch(addOnce(chat, () => dispatch(sendMessage({ id, ...message }))));
    // The web socket brings it, unless it is closed or slower.
    const hasArrived = messagesIn(getState(), id).some((one) => one.id > before && isSame(one));
    if (!hasArrived) await newest().catch(() => undefined);
  };

export const settleLost =
  (id: Chat["id"]): CompoundAction =>
  (dispatch, getState) => {
    const isSame = (message: Message, body: string, files: readonly unknown[]) =>
      isOwn({ body, blob_ids: files }, getState())(message);
    dispatch(settleDraft(chatDraft(id)(getState()), placeOf(id), messagesIn(getState(), id), isSame));
  };

/** A message that was thought to be lost leaves the input when it turns up in its conversation. */
export const settleDraft =
  <Item extends { id: number }>(
    draft: string,
    to: string,
    known: readonly Item[],
    isSame: (item: Item, text: string, files: readonly unknown[]) => boolean,
  ): CompoundAction =>
  (dispatch, getState) => {
    const { message, sending, attachments } = selectDraft(getState(), draft);
    if (sending || !dispatch(takeLate(to, known, (item) => isSame(item, message, attachments)))) return;
    dispatch(draftActions.setMessage({ draft, message: "" }));
    for (const attachment of attachments) dispatch(draftActions.deleteAttachment({ draft, id: attachment.id }));
  };

const placeOf = (id: Chat["id"]) => `messages/${id}`;

const messagesIn = (state: RootState, id: Chat["id"]) => messagesList(id).browsed.rows(state);

const lastIn = (state: RootState, id: Chat["id"]) =>
  Math.max(0, messagesIn(state, id)[0]?.id ?? 0, chatRecord.select(state, id)?.messages[0]?.id ?? 0);

const isOwn =
  ({ body, blob_ids }: { body: string; blob_ids: readonly unknown[] }, { loginData }: RootState) =>
  (message: Message) =>
    message.owner_id === loginData.currentUserId &&
    (message.message_body ?? "").trim() === body.trim() &&
    (message.attachments?.length ?? 0) === blob_ids.length;
