import { Image } from "expo-image";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { baseColors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import { large, type PageToDraw } from "./ZoomablePages";

interface LargePictureProps extends Omit<PageToDraw, "place"> {
  uri: string;
}

/** Shows all of a picture, with enough resolution to zoom in. */
export function LargePicture({ uri, name, room, onSize }: LargePictureProps) {
  const [state, setState] = useState<"loading" | "there" | "failed">("loading");

  if (state === "failed") {
    return (
      <View style={[room, styles.centred]}>
        <NativeTouchable
          onPress={() => setState("loading")}
          accessibilityLabel={strings.refresh}
          hitSlop={16}
          style={styles.again}
        >
          <TarveloIcon name="refresh" size={32} color={baseColors.white} />
        </NativeTouchable>
      </View>
    );
  }
  return (
    <View style={[room, styles.centred]}>
      <Image
        source={{ uri: uri.startsWith("/") ? `file://${uri}` : uri }}
        contentFit="contain"
        accessible
        accessibilityLabel={name}
        onLoad={({ source }) => {
          setState("there");
          onSize(source);
        }}
        onError={() => setState("failed")}
        style={large(room)}
      />
      {state === "loading" && <ActivityIndicator size="large" color={baseColors.white} />}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  again: { padding: 16 },
});
