import { Image } from "expo-image";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { baseColors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import type { Size } from "./zoom";

interface LargePictureProps {
  uri: string;
  name: string;
  room: Size;
  onLoad: (size: Size) => void;
}

/** A whole picture, sharp enough to be zoomed. */
export function LargePicture({ uri, name, room, onLoad }: LargePictureProps) {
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
          onLoad(source);
        }}
        onError={() => setState("failed")}
        style={[styles.picture, { width: room.width * SHARPNESS, height: room.height * SHARPNESS }]}
      />
      {state === "loading" && <ActivityIndicator size="large" color={baseColors.white} />}
    </View>
  );
}

/** The phone keeps no more of a picture than its view can show: this one is larger than it looks. */
const SHARPNESS = 2;

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  picture: { position: "absolute", transform: [{ scale: 1 / SHARPNESS }] },
  again: { padding: 16 },
});
