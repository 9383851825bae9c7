import { StyleSheet, View } from "react-native";
import { useMemoizedUri } from "@/core/hooks/useMemoizedUri";
import { Image } from "@/platform/image";
import { colors } from "@/theme/palettes";
import placeholder from "../../../assets/pic-placeholder.png";

interface ProductPictureProps {
  source?: string | null;
  size?: number;
  /** "cover" fills the frame and crops the picture. */
  contentFit?: "cover" | "contain";
}

/** A product's picture in a small frame. The title is shown beside it, so screen readers skip it. */
export function ProductPicture({ source, size = 48, contentFit = "cover" }: ProductPictureProps) {
  const picture = useMemoizedUri(source);
  const placeholderSize = size * 0.75;
  return (
    <View aria-hidden style={[styles.frame, { width: size, height: size }]}>
      {picture ? (
        <Image source={picture} style={styles.picture} contentFit={contentFit} />
      ) : (
        <Image source={placeholder} style={{ width: placeholderSize, height: placeholderSize }} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  picture: { width: "100%", height: "100%" },
});
