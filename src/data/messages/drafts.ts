import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { logout } from "@/core/session/session";
import type { RootState } from "@/core/state";
import type { DirectUpload } from "./chat";

/** A file of the phone that is to be sent. */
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
  /** How its upload goes. */
  loading: "request" | "success" | "failure";
  blob_id?: BlobId;
}

/** What a message consists of. */
export type Written = Pick<InputBarState, "message" | "blob_ids">;

/** What someone is about to say in a conversation. */
export interface InputBarState {
  attachments: ComposerAttachment[];
  message: string;
  /** What is on its way. */
  sending?: Pick<InputBarState, "attachments" | "message" | "blob_ids" | "aiMessageGenerated" | "returned">;
  /** Came back into `message` after a failed request, which may have sent it all the same. */
  returned?: Written;
  /** Of the uploaded attachments, as they became ready. */
  blob_ids: BlobId[];
  aiMessageGenerating: boolean;
  /** The text came from a suggestion, however much it was changed since. */
  aiMessageGenerated: boolean;
}

/** By user, store and conversation, see `draftOf`. A look into another one loses nothing. */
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

/** Lets a reducer change the draft that the action names. */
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
    /** The request goes out with all of `sending`: from now on that is what may have been sent. */
    requestSent: inDraft((draft) => {
      if (draft.sending) draft.sending.returned = undefined;
    }),
    /** Leaves only what was added to a message that turned out to have been sent. */
    returnedArrived: inDraft<{ arrived: Written }>((draft, { arrived }) => {
      const written = draft.sending ?? draft;
      const isLeft = (blob?: BlobId) => !arrived.blob_ids.some((other) => other === blob);
      written.message = written.message.slice(arrived.message.length).trimStart();
      written.blob_ids = written.blob_ids.filter(isLeft);
      written.returned = undefined;
      if (!written.message) written.aiMessageGenerated = false;
      draft.attachments = draft.attachments.filter(({ blob_id }) => isLeft(blob_id));
    }),
    /** Only what was sent goes: more may have been added meanwhile. */
    messageSent: inDraft((draft) => {
      const sent = draft.sending?.attachments ?? [];
      draft.sending = undefined;
      draft.attachments = draft.attachments.filter(({ id }) => !sent.some((other) => other.id === id));
    }),
    messageNotSent: inDraft(bringBack),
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
    /** What was typed while the suggestion was awaited stays below it. */
    aiMessageGenerated: inDraft<{ message: string; before: string }>((draft, { message, before }) => {
      const typed = draft.message === before ? "" : draft.message;
      draft.message = [message, typed].filter(Boolean).join("\n");
      Object.assign(draft, { aiMessageGenerated: true, aiMessageGenerating: false });
    }),
  },
  extraReducers: (builder) => {
    // Nobody will hear any more how it ended.
    builder.addCase(logout, (drafts) => {
      for (const draft of Object.values(drafts)) {
        if (!draft) continue;
        bringBack(draft);
        draft.aiMessageGenerating = false;
        for (const attachment of draft.attachments) {
          if (attachment.loading === "request") attachment.loading = "failure";
        }
      }
    });
  },
});

/** Puts back what could not be sent, before what was typed since. */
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

/** A deleted attachment stays deleted when its upload ends. */
function moveToEnd(draft: InputBarState, id: string, changes: Partial<ComposerAttachment>): boolean {
  const attachment = draft.attachments.find((one) => one.id === id);
  if (!attachment) return false;
  draft.attachments = [...draft.attachments.filter((one) => one !== attachment), { ...attachment, ...changes }];
  return true;
}

export const { reducer: drafts, actions: draftActions } = slice;

/** Names the draft of a conversation, such as "chat/12". It waits while its user works in another store. */
export const draftOf =
  (conversation: string) =>
  ({ loginData: { currentUserId, currentAccountId } }: RootState) =>
    `${currentUserId}/${currentAccountId}/${conversation}`;

export const selectDraft = ({ drafts }: RootState, draft: string): InputBarState => drafts[draft] ?? nothing;

export const blobIdOf = ({ signed_id, id }: Pick<DirectUpload, "signed_id" | "id">): BlobId => signed_id ?? id ?? "";
