import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { Upload } from "@/core/work";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

export interface Uploads {
  /** Running and failed uploads of pictures. */
  uploads: readonly Upload[];
  /** Called when a failed one is pressed. */
  offerAgain?: (upload: Upload) => void;
}

/** A tile for each unfinished upload. */
export const UploadTiles = ({ uploads, offerAgain, style }: Uploads & { style: StyleProp<ViewStyle> }) =>
  uploads.map((upload) => (
    <NativeTouchable
      key={upload.id}
      onPress={() => offerAgain?.(upload)}
      disabled={!upload.hasFailed}
      accessibilityLabel={spokenName(
        upload.hasFailed ? strings.buttons.repeat : strings.loading,
        strings.buttons.photo,
      )}
      style={style}
    >
      <Image source={upload.path} style={styles.picture} contentFit="cover" />
      <View style={styles.sign}>
        {upload.hasFailed ? (
          <TarveloIcon name="refresh" size={32} color={colors.danger} />
        ) : (
          <ActivityIndicator size="large" color={colors.loader} />
        )}
      </View>
    </NativeTouchable>
  ));

const styles = StyleSheet.create({
  picture: { width: "100%", height: "100%", opacity: 0.4 },
  sign: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
