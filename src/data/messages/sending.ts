import type { RequestFailure } from "@/core/requests/requests";
import type { CompoundAction, RootState } from "@/core/state";
import type { Chat } from "./chat";
import { catchUp, chatRecord, messagesList, sendMessage } from "./chats";
import { type BlobId, draftActions, draftOf, type LostMessage, selectDraft } from "./drafts";

export const chatDraft = (id: Chat["id"]) => draftOf(`chat/${id}`);

/**
 * Sends a message into a chat and ends when it stands there; it rejects when it has not arrived. After a lost answer the
 * chat itself has to tell what has become of the message, before anything else is sent.
 */
export const sendInChat =
  ({ id, body, blob_ids }: { id: Chat["id"]; body: string; blob_ids: BlobId[] }): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const draft = chatDraft(id)(getState());
    const noteLost = (lost?: LostMessage) => dispatch(draftActions.noteLost({ draft, lost }));
    const earlier = selectDraft(getState(), draft).lost;
    if (earlier) {
      await dispatch(catchUp(id));
      noteLost();
      const isSame = earlier.body === body && earlier.files === blob_ids.length;
      if (isSame && hasArrived(getState(), id, earlier)) return;
    }

    const sent: LostMessage = { body, files: blob_ids.length, after: newestIn(getState(), id) };
    // Noted before: who leaves the store meanwhile doesn't hear how it ended.
    noteLost(sent);
    try {
      await dispatch(sendMessage({ id, body, blob_ids }));
      noteLost();
    } catch (error) {
      if ((error as RequestFailure).response) {
        noteLost();
        throw error;
      }
      await dispatch(catchUp(id));
      noteLost();
      if (!hasArrived(getState(), id, sent)) throw error;
    }
    // The web socket brings it, unless it is closed or slower.
    if (!hasArrived(getState(), id, sent)) await dispatch(catchUp(id)).catch(() => undefined);
  };

/** A message that was thought to be lost leaves the input when it turns up in the chat. */
export const settleLost =
  (id: Chat["id"]): CompoundAction =>
  (dispatch, getState) => {
    const draft = chatDraft(id)(getState());
    const { message, sending, lost, attachments } = selectDraft(getState(), draft);
    if (!lost || sending || !hasArrived(getState(), id, lost)) return;
    dispatch(draftActions.noteLost({ draft }));
    if (message !== lost.body || attachments.length !== lost.files) return;
    dispatch(draftActions.setMessage({ draft, message: "" }));
    for (const attachment of attachments) dispatch(draftActions.deleteAttachment({ draft, id: attachment.id }));
  };

const messagesIn = (state: RootState, id: Chat["id"]) => messagesList(id).browsed.rows(state);

const newestIn = (state: RootState, id: Chat["id"]) =>
  Math.max(0, messagesIn(state, id)[0]?.id ?? 0, chatRecord.select(state, id)?.messages[0]?.id ?? 0);

const hasArrived = (state: RootState, id: Chat["id"], { body, files, after }: LostMessage) =>
  messagesIn(state, id).some(
    (message) =>
      message.id > after &&
      message.owner_id === state.loginData.currentUserId &&
      (message.message_body ?? "").trim() === body.trim() &&
      (message.attachments?.length ?? 0) === files,
  );
