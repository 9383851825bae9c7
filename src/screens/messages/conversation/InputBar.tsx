/*
 * Lets the user write a message, add files or a voice recording, and send it all. The draft lives
 * in the store under the key `draft`, and the text and the attachments change only through
 * dispatched actions. Picked and recorded files both go through `attach`, which enters them in the
 * draft, converts and uploads them, and then records the blob id or the failure. `send` passes the
 * draft to the caller and then marks it as sent or not sent. Local voice files are deleted once
 * they are replaced, removed or sent.
 */
import { randomUUID } from "expo-crypto";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { ActivityIndicator, Platform, ScrollView, StyleSheet, TextInput, View } from "react-native";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { convertVoice } from "@/data/messages/attachments";
import type { DirectUpload } from "@/data/messages/chat";
import {
  blobIdOf,
  type ComposerAttachment,
  draftActions,
  type InputBarState,
  type LocalAttachment,
  selectDraft,
} from "@/data/messages/drafts";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import { NativeTouchable, TarveloIcon, Toast } from "@/kit/uiKitIndex";
import { attemptLater } from "@/platform/attempt";
import { files } from "@/platform/files";
import { focus } from "@/platform/focus";
import { textSizeLimit } from "@/platform/textSize";
import { strings } from "@/texts/strings";
import { fonts } from "@/theme/fonts";
import { colors } from "@/theme/palettes";
import { AttachmentPicker } from "./AttachmentPicker";
import { AudioRecorder } from "./AudioRecorder";
import { composerStyles } from "./composerStyles";
import { InputBarAttachment } from "./InputBarAttachment";

interface InputBarProps {
  /** The key of the conversation's draft, see `draftOf`. */
  draft: string;
  /** Sends the message. If it rejects, text and attachments are restored. */
  onSendMessage: (state: InputBarState) => Promise<unknown>;
  /** Uploads a file. Required for attachments. */
  uploadAttachment?: (file: LocalAttachment) => Promise<Pick<DirectUpload, "signed_id" | "id">>;
  withAudioRecorder?: boolean;
  withAttachmentPicker?: boolean;
  /** If the limit is one, an attachment can be sent without a text. */
  attachmentLimit?: number;
  inputPlaceholder?: string;
  /** Shown at the left of the input. */
  children?: ReactNode;
}

/** The input for messages, with their attachments. */
export function InputBar({
  draft,
  onSendMessage,
  uploadAttachment,
  withAudioRecorder = true,
  withAttachmentPicker = true,
  attachmentLimit = 10,
  inputPlaceholder = strings.dialogInputPlaceholder,
  children,
}: InputBarProps) {
  const dispatch = useAppDispatch();
  const state = useTypeSelector((root) => selectDraft(root, draft));
  const { attachments, message, sending, aiMessageGenerating } = state;
  const input = useRef<TextInput>(null);

  useToastsAtTop();
  // The spinner has replaced the pressed button, which had the focus.
  useEffect(() => {
    if (sending && input.current) focus.resume(input.current);
  }, [sending]);

  // A message can't be sent, nor get other attachments, while a voice message for it is being recorded.
  const [isRecording, setRecording] = useState(false);
  // A failed upload counts as busy too: it has to be deleted or repeated before the message can be
  // sent or another file picked.
  const isBusy = isRecording || attachments.some(({ loading }) => loading !== "success");
  const hasRoom = attachments.length < attachmentLimit;
  // Text of spaces alone doesn't count. With the default limit of 10, three attachments without a
  // text can't be sent; with a limit of 1, a single attachment is enough.
  const hasContent = !!message.trim() || (attachmentLimit === 1 && attachments.length > 0);
  // This disables only the button. The field stays editable, so the next text can be typed while a
  // message is being sent.
  const maySend = hasContent && !isBusy && !aiMessageGenerating && !sending;

  // Handles its own failures, so callers needn't wait for it or catch anything. The id is made
  // here, before the upload, because every later action needs it to find the same entry in the
  // draft.
  const attach = async (file: LocalAttachment) => {
    if (!uploadAttachment) return;
    const id = randomUUID();
    dispatch(draftActions.loadingAttachment({ draft, id, attachment: file }));
    try {
      const attachment = await dispatch(() => convertVoice(file));
      // Compared by identity: another object means that the conversion produced a new file. The
      // draft is switched to it before the old recording is deleted, so the draft doesn't point at
      // a removed file.
      if (attachment !== file) {
        dispatch(draftActions.attachmentConverted({ draft, id, attachment }));
        clean([file]);
      }
      dispatch(draftActions.attachmentLoaded({ draft, id, blob_id: blobIdOf(await uploadAttachment(attachment)) }));
    } catch {
      // Read from the store again, since `attachments` above is the list from the render in which
      // this upload began.
      const { attachments: present } = dispatch((_, getState) => selectDraft(getState(), draft));
      // The user may have deleted it meanwhile.
      if (!present.some((one) => one.id === id)) return;
      dispatch(draftActions.attachmentFailed({ draft, id }));
      Toast.showError(strings.errors.loadDataError);
    }
  };
  // Works at any stage, also during an upload. If that upload fails later, `attach` no longer
  // finds the id and shows no error.
  const remove = (attachment: ComposerAttachment) => {
    dispatch(draftActions.deleteAttachment({ draft, id: attachment.id }));
    clean([attachment]);
  };
  // Takes off the fields that belong to the draft entry, so that only the local file is left, and
  // attaches it under a new id. Unlike `remove`, this must not call `clean`: the file is about to
  // be uploaded again.
  const reload = ({ id, loading: _, blob_id: __, ...attachment }: ComposerAttachment) => {
    dispatch(draftActions.deleteAttachment({ draft, id }));
    attach(attachment);
  };
  // `state` is the snapshot from the render in which the button was pressed. Changes in the store
  // during the request therefore affect neither the message passed on nor the list of files
  // cleaned afterwards.
  const send = async () => {
    dispatch(draftActions.sendingMessage({ draft }));
    try {
      await onSendMessage(state);
      dispatch(draftActions.messageSent({ draft }));
      // Only after success: if sending fails, the attachments are restored and may still need
      // their files.
      clean(state.attachments);
    } catch {
      dispatch(draftActions.messageNotSent({ draft }));
    }
  };

  return (
    <View style={styles.bar}>
      {attachments.length > 0 && (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.attachments}
        >
          {attachments.map((attachment) => (
            <InputBarAttachment
              key={attachment.id}
              attachment={attachment}
              deleteAttachment={() => remove(attachment)}
              reloadAttachment={() => reload(attachment)}
            />
          ))}
        </ScrollView>
      )}
      <View style={styles.row}>
        {children}
        {withAttachmentPicker && (
          <AttachmentPicker
            disabled={!hasRoom || isBusy}
            pickCallback={attach}
            selectionLimit={attachmentLimit - attachments.length}
          />
        )}
        <TextInput
          ref={input}
          value={message}
          onChangeText={(text) => dispatch(draftActions.setMessage({ draft, message: text }))}
          multiline
          // The message stays visible while it is being sent.
          placeholder={sending?.message || inputPlaceholder}
          placeholderTextColor={colors.secondaryText}
          accessibilityLabel={inputPlaceholder}
          underlineColorAndroid="transparent"
          style={[styles.input, textSizeLimit(1.5), growing]}
        />
        {withAudioRecorder && attachmentLimit > 0 && (
          <AudioRecorder disabled={attachments.length > 0} recordCallback={attach} onRecording={setRecording} />
        )}
        {sending ? (
          <View style={composerStyles.button}>
            <ActivityIndicator size="small" color={colors.loader} accessibilityLabel={strings.send} />
          </View>
        ) : (
          <NativeTouchable
            onPress={send}
            disabled={!maySend}
            accessibilityLabel={strings.send}
            style={composerStyles.button}
          >
            <TarveloIcon name="paper-plane" size={28} color={maySend ? colors.primary : colors.secondaryText} />
          </NativeTouchable>
        )}
      </View>
      <KeyboardSpacer />
    </View>
  );
}

/** Deletes the files of voice messages from the phone. */
function clean(attachments: LocalAttachment[]) {
  // Files without `isVoice` are left where they are. The removal isn't awaited, so callers go on
  // at once.
  for (const { path, isVoice } of attachments) if (isVoice) attemptLater(() => files.remove(path));
}

/** Browsers need this for a field that grows with its text. */
const growing = Platform.OS === "web" && ({ fieldSizing: "content" } as object);

/**
 * The field grows from 44, the height of the buttons beside it, up to 160 and then scrolls.
 * `flex-end` in `row` keeps the buttons at its last line while it grows. `minWidth: 0` lets the
 * field become narrower than its content in a browser.
 */
const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.screenBackground },
  strip: { flexGrow: 0 },
  attachments: { gap: 16, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4 },
  row: { flexDirection: "row", alignItems: "flex-end", paddingHorizontal: 4, paddingVertical: 4 },
  input: {
    ...fonts.regular,
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 160,
    paddingHorizontal: 4,
    paddingVertical: 11,
    fontSize: 16,
    color: colors.text,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
});
