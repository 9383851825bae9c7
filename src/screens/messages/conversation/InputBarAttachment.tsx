/*
 * Draws a small square tile for one attachment of the draft, with its look chosen by `loading`. On
 * "success" it shows the regular attachment view in its small form, on "request" a spinner, and
 * for any other value a button that repeats the upload. The delete button is there in each of
 * these cases, so an upload can also be dropped midway. The tile keeps no state: both actions go
 * to the callbacks, and the result comes back as a changed `attachment`.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { getAttachmentType } from "@/data/messages/attachments";
import type { ComposerAttachment } from "@/data/messages/drafts";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { Attachment } from "./Attachment";

interface InputBarAttachmentProps {
  attachment: ComposerAttachment;
  /**
   * `InputBar` takes the entry out of the draft and, for a voice message, also deletes its file.
   */
  deleteAttachment: () => void;
  /**
   * `InputBar` replaces the entry with a new one under another id, so this tile is unmounted and a
   * new tile appears.
   */
  reloadAttachment: () => void;
}

/** An attachment in the input bar. It can be deleted, and a failed upload can be repeated. */
export function InputBarAttachment({ attachment, deleteAttachment, reloadAttachment }: InputBarAttachmentProps) {
  const { loading, path, filename } = attachment;
  return (
    <View style={styles.tile}>
      <View style={styles.content}>
        {loading === "success" ? (
          <Attachment file={attachment} minMode />
        ) : (
          <>
            {getAttachmentType(attachment) === "image" && <Image source={path} style={styles.faded} aria-hidden />}
            {loading === "request" ? (
              <ActivityIndicator size="small" color={colors.loader} accessibilityLabel={filename} />
            ) : (
              <NativeTouchable
                onPress={reloadAttachment}
                accessibilityLabel={spokenName(strings.buttons.repeat, filename)}
                style={styles.reload}
              >
                <View style={styles.again}>
                  <TarveloIcon name="refresh" size={24} color={colors.primary} />
                </View>
              </NativeTouchable>
            )}
          </>
        )}
      </View>
      <NativeTouchable
        onPress={deleteAttachment}
        accessibilityLabel={spokenName(strings.buttons.delete, filename)}
        hitSlop={8}
        style={styles.delete}
      >
        <TarveloIcon name="close" size={16} color={colors.white} />
      </NativeTouchable>
    </View>
  );
}

/**
 * The delete button sticks out of the tile by 8, so it has to stay outside `content`, whose hidden
 * overflow would cut it off. The padding and gap of the strip in `InputBar` leave room for it. Its
 * `hitSlop` of 8 on each side extends the 28 to 44. `faded` is out of the layout, so the spinner
 * or button stays centred above the picture. `again` is a circle: 24 for the icon and twice 6 of
 * padding make 36, with a radius of 18.
 */
const styles = StyleSheet.create({
  tile: { width: 80, height: 80 },
  content: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: colors.gray_7,
  },
  faded: { ...StyleSheet.absoluteFill, opacity: 0.3 },
  reload: { width: 80, height: 80, alignItems: "center", justifyContent: "center" },
  again: { padding: 6, borderRadius: 18, backgroundColor: colors.white },
  delete: {
    position: "absolute",
    top: -8,
    right: -8,
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 14,
    backgroundColor: colors.primary,
  },
});
