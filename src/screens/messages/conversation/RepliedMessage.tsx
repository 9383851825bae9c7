/*
 * Draws a quote with a coloured edge: the name, one line of the text, and a line with an icon and
 * a word for each attachment. An empty name or text takes up no line, and missing attachments
 * count as none. The component keeps no state and leaves the press to its caller.
 */
import { StyleSheet, View } from "react-native";
import { getAttachmentType } from "@/data/messages/attachments";
import type { Message } from "@/data/messages/chat";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface RepliedMessageProps {
  name: string;
  message: Pick<Message, "id" | "message_body" | "attachments">;
  onPress: () => void;
}

/** A preview of the answered message. A press scrolls to it. */
export function RepliedMessage({ name, message: { message_body, attachments = [] }, onPress }: RepliedMessageProps) {
  // Line breaks in the text become spaces, so that the single line also shows what follows them.
  // "\r\n" is tried first and gives one space, not two.
  return (
    <NativeTouchable onPress={onPress} style={styles.box}>
      {!!name && (
        <CustomText type="caption1-medium" color="secondaryText" numberOfLines={1}>
          {name}
        </CustomText>
      )}
      {!!message_body && (
        <CustomText type="caption1" numberOfLines={1}>
          {message_body.replace(/\r\n|\n|\r/g, " ")}
        </CustomText>
      )}
      {attachments.map((attachment) => {
        // Each type that `getAttachmentType` can return needs an entry in `kinds`, or taking it
        // apart here would throw.
        const { icon, word } = kinds[getAttachmentType(attachment)];
        return (
          <View key={attachment.id} style={styles.attachment}>
            <TarveloIcon name={icon} size={16} color={colors.secondaryText} />
            <CustomText type="caption1">{word}</CustomText>
          </View>
        );
      })}
    </NativeTouchable>
  );
}

/**
 * `as const` keeps the icon names as literal types, which the `name` of `TarveloIcon` can be
 * checked against.
 */
const kinds = {
  image: { icon: "image", word: strings.photo },
  video: { icon: "video-camera", word: strings.video },
  audio: { icon: "music-notes", word: strings.audioMessage },
  file: { icon: "file", word: strings.file },
} as const;

const styles = StyleSheet.create({
  box: {
    gap: 2,
    minHeight: 32,
    justifyContent: "center",
    paddingLeft: 8,
    borderLeftWidth: 2,
    borderLeftColor: colors.primary,
  },
  attachment: { flexDirection: "row", alignItems: "center", gap: 4 },
});
