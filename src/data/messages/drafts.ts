import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { logout } from "@/core/session/session";
import type { RootState } from "@/core/state";
import type { DirectUpload } from "./chat";

/** A file on the phone that a message will contain. */
export interface LocalAttachment {
  path: string;
  filename: string;
  content_type: string;
  byte_size: number;
  /** Recorded for this message: its file is deleted once the message is sent. */
  isVoice?: boolean;
}

export type BlobId = string | number;

export interface ComposerAttachment extends LocalAttachment {
  id: string;
  /** The state of its upload. */
  loading: "request" | "success" | "failure";
  blob_id?: BlobId;
}

/** The content of a message. */
export type Written = Pick<InputBarState, "message" | "blob_ids">;

/** The state of a conversation's input. */
export interface InputBarState {
  attachments: ComposerAttachment[];
  message: string;
  /** The message that is being sent. */
  sending?: Pick<InputBarState, "attachments" | "message" | "blob_ids" | "aiMessageGenerated" | "returned">;
  /** Restored into `message` after a failed request. The server may have received it nevertheless. */
  returned?: Written;
  /** The ids of the uploaded attachments, in the order in which the uploads ended. */
  blob_ids: BlobId[];
  aiMessageGenerating: boolean;
  /** The text began as a suggestion, even if it was edited since. */
  aiMessageGenerated: boolean;
}

/** By user, store and conversation, see `draftOf`. */
type Drafts = Partial<Record<string, InputBarState>>;

declare module "@/core/state" {
  interface RootState {
    drafts: Drafts;
  }
}

const nothing: InputBarState = {
  attachments: [],
  message: "",
  blob_ids: [],
  aiMessageGenerating: false,
  aiMessageGenerated: false,
};

const initialState = (): Drafts => ({});

/** A reducer for the draft that the action names. */
const inDraft =
  <Payload>(change: (draft: InputBarState, payload: Payload) => void) =>
  (state: Drafts, { payload }: PayloadAction<Payload & { draft: string }>) => {
    state[payload.draft] ??= { ...nothing, attachments: [], blob_ids: [] };
    change(state[payload.draft] as InputBarState, payload);
  };

const slice = createSlice({
  name: "drafts",
  initialState,
  reducers: {
    setMessage: inDraft<{ message: string }>((draft, { message }) => {
      draft.message = message;
      if (!message) draft.aiMessageGenerated = false;
    }),
    sendingMessage: inDraft((draft) => {
      const { attachments, message, blob_ids, aiMessageGenerated, returned } = draft;
      const sending = { attachments, message, blob_ids, aiMessageGenerated, returned };
      Object.assign(draft, { sending, message: "", blob_ids: [], aiMessageGenerated: false, returned: undefined });
    }),
    /** The whole message is being requested: if that fails, all of it counts as returned. */
    requestSent: inDraft((draft) => {
      if (draft.sending) draft.sending.returned = undefined;
    }),
    /** Removes a returned message that the server had received. What was added to it stays. */
    returnedArrived: inDraft<{ arrived: Written }>((draft, { arrived }) => {
      const written = draft.sending ?? draft;
      const isLeft = (blob?: BlobId) => !arrived.blob_ids.some((other) => other === blob);
      written.message = addedTo(arrived.message, written.message) ?? written.message;
      written.blob_ids = written.blob_ids.filter(isLeft);
      written.returned = undefined;
      if (!written.message) written.aiMessageGenerated = false;
      draft.attachments = draft.attachments.filter(({ blob_id }) => isLeft(blob_id));
    }),
    /** Keeps what was added while the message was being sent. */
    messageSent: inDraft((draft) => {
      const sent = draft.sending?.attachments ?? [];
      draft.sending = undefined;
      draft.attachments = draft.attachments.filter(({ id }) => !sent.some((other) => other.id === id));
    }),
    messageNotSent: inDraft(bringBack),
    /** Called when the message has created the conversation `to`. Moves the rest of the draft there. */
    moved(drafts, { payload: { draft, to } }: PayloadAction<{ draft: string; to: string }>) {
      const left = drafts[draft];
      if (!left) return;
      breakOff(left);
      drafts[to] = { ...left, returned: undefined };
      delete drafts[draft];
    },
    deleteAttachment: inDraft<{ id: string }>((draft, { id }) => {
      const deleted = draft.attachments.find((one) => one.id === id);
      draft.attachments = draft.attachments.filter((one) => one !== deleted);
      draft.blob_ids = draft.blob_ids.filter((blob) => blob !== deleted?.blob_id);
    }),
    loadingAttachment: inDraft<{ id: string; attachment: LocalAttachment }>((draft, { id, attachment }) => {
      draft.attachments.push({ ...attachment, id, loading: "request", blob_id: undefined });
    }),
    attachmentConverted: inDraft<{ id: string; attachment: LocalAttachment }>(({ attachments }, { id, attachment }) => {
      const converted = attachments.find((one) => one.id === id);
      if (converted) Object.assign(converted, attachment);
    }),
    attachmentLoaded: inDraft<{ id: string; blob_id: BlobId }>((draft, { id, blob_id }) => {
      if (moveToEnd(draft, id, { loading: "success", blob_id })) draft.blob_ids.push(blob_id);
    }),
    attachmentFailed: inDraft<{ id: string }>((draft, { id }) => {
      moveToEnd(draft, id, { loading: "failure" });
    }),
    aiMessageGenerating: inDraft<{ isGenerating: boolean }>((draft, { isGenerating }) => {
      draft.aiMessageGenerating = isGenerating;
    }),
    /** Text that was typed during the request stays below the suggestion. */
    aiMessageGenerated: inDraft<{ message: string; before: string }>((draft, { message, before }) => {
      const typed = draft.message === before ? "" : draft.message;
      draft.message = [message, typed].filter(Boolean).join("\n");
      Object.assign(draft, { aiMessageGenerated: true, aiMessageGenerating: false });
    }),
  },
  extraReducers: (builder) => {
    builder.addCase(logout, (drafts) => {
      for (const draft of Object.values(drafts)) if (draft) breakOff(draft);
    });
  },
});

/** Counts running requests as failed, since their answers can't reach the draft any more. */
function breakOff(draft: InputBarState) {
  bringBack(draft);
  draft.aiMessageGenerating = false;
  for (const attachment of draft.attachments) {
    if (attachment.loading === "request") attachment.loading = "failure";
  }
}

/** Restores a message that could not be sent, above the text that was typed since. */
function bringBack(draft: InputBarState) {
  const { sending } = draft;
  if (!sending) return;
  draft.sending = undefined;
  draft.returned = sending.returned ?? { message: sending.message, blob_ids: sending.blob_ids };
  draft.message = [sending.message, draft.message].filter(Boolean).join("\n");
  draft.aiMessageGenerated ||= sending.aiMessageGenerated;
  const isThere = (blob: BlobId) => draft.attachments.some(({ blob_id }) => blob_id === blob);
  draft.blob_ids = [...sending.blob_ids.filter(isThere), ...draft.blob_ids];
}

/**
 * The text below a restored one. Undefined if that was edited, such as "5" to "500": it can't be told from the rest, so all
 * of the text counts as new.
 */
export function addedTo(restored: string, text: string): string | undefined {
  if (restored && text !== restored && !text.startsWith(`${restored}\n`)) return undefined;
  return text.slice(restored.length).trimStart();
}

/** Returns false if the attachment was deleted during its upload. */
function moveToEnd(draft: InputBarState, id: string, changes: Partial<ComposerAttachment>): boolean {
  const attachment = draft.attachments.find((one) => one.id === id);
  if (!attachment) return false;
  draft.attachments = [...draft.attachments.filter((one) => one !== attachment), { ...attachment, ...changes }];
  return true;
}

export const { reducer: drafts, actions: draftActions } = slice;

/** The key of a conversation's draft. It contains user and store, so that drafts survive a change of store. */
export const draftOf =
  (conversation: string) =>
  ({ loginData: { currentUserId, currentAccountId } }: RootState) =>
    `${currentUserId}/${currentAccountId}/${conversation}`;

export const selectDraft = ({ drafts }: RootState, draft: string): InputBarState => drafts[draft] ?? nothing;

export const blobIdOf = ({ signed_id, id }: Pick<DirectUpload, "signed_id" | "id">): BlobId => signed_id ?? id ?? "";
