/*
 * Turns the server's colour text into a border colour, and into the ink as well where that can be
 * read on white. The content is built once and then wrapped in a plain view or, when there is an
 * `onPress`, in a touchable with the same style, so both kinds of tag look alike.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { isReadable } from "@/theme/contrast";
import { colors } from "@/theme/palettes";
import { CustomText } from "./CustomText";
import { NativeTouchable } from "./NativeTouchable";
import { TarveloIcon } from "./TarveloIcon";
import { getTagColorValue } from "./tagsColors";

interface TagProps {
  /** The tag's `color` as the server sends it. */
  color?: string | null;
  text: string;
  attached?: boolean;
  onPress?: () => void;
}

/** A client's tag, drawn in its own colour. */
export function Tag({ color, text, attached = false, onPress }: TagProps) {
  const { width } = useWindowDimensions();
  // A missing or unknown colour comes back as orange, so the border always has one.
  const line = getTagColorValue(color);
  // A colour too faint for text stays on the border only, and the text and pin take the usual text
  // colour.
  const ink = isReadable(line, colors.white) ? line : colors.text;
  const style = [styles.chip, { borderColor: line }];
  const content = (
    <>
      {attached && <TarveloIcon name="push-pin" size={12} color={ink} style={styles.pin} />}
      <CustomText type="caption2" numberOfLines={1} style={{ color: ink, maxWidth: width * 0.85, flexShrink: 1 }}>
        {text}
      </CustomText>
    </>
  );

  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <NativeTouchable onPress={onPress} hitSlop={10} style={style}>
      {content}
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    maxWidth: "100%",
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 4,
  },
  pin: { marginRight: 4 },
});
