import { Image } from "expo-image";
import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, type DimensionValue, PanResponder, Platform, StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { type OpenPicture, openPicture } from "@/platform/pictureEditor";
import { strings } from "@/texts/strings";
import { baseColors } from "@/theme/palettes";
import { ButtonPair } from "../basics/ButtonPair";
import { DarkScreen } from "../overlays/DarkScreen";
import { CropEdge } from "./CropEdge";
import { areaOf, drag, type Edge, edges, type Frame, grab, WHOLE } from "./cropFrame";
import type { CropRequest } from "./cropPicture";
import type { Size } from "./zoom";

interface CropperProps extends Pick<CropRequest, "uri" | "type"> {
  onDone: CropRequest["done"];
}

/** Crops a picture to a frame of any proportions. Its edges and corners resize it, its middle moves it. */
export function Cropper({ uri, type, onDone }: CropperProps) {
  const [room, setRoom] = useState<Size>({ width: 0, height: 0 });
  const [picture, setPicture] = useState<OpenPicture>();
  const [frame, setFrame] = useState(WHOLE);
  const [isCutting, runOnce] = useRunOnce();
  const giveUp = useStableCallback(() => onDone());

  useEffect(() => {
    const opening = openPicture(uri);
    opening.then(setPicture, giveUp);
    return () => void opening.then(({ close }) => close()).catch(() => undefined);
  }, [uri]);

  const scale = picture ? Math.min(room.width / picture.width, room.height / picture.height) : 0;
  const shown = { width: (picture?.width ?? 0) * scale, height: (picture?.height ?? 0) * scale };
  const cut = () => runOnce(async () => picture?.cut(areaOf(frame, picture), type).then(onDone, giveUp));

  return (
    <DarkScreen title={strings.editPhoto} onClose={giveUp}>
      <View
        style={styles.room}
        onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })}
      >
        {picture && scale > 0 ? (
          <View style={shown}>
            <Image
              source={picture.image}
              accessible
              accessibilityLabel={strings.photo}
              style={StyleSheet.absoluteFill}
            />
            <CropFrame frame={frame} shown={shown} onChange={setFrame} />
          </View>
        ) : (
          <ActivityIndicator size="large" color={baseColors.white} />
        )}
      </View>
      <ButtonPair
        cancel={{ text: strings.buttons.dontCrop, onPress: giveUp }}
        accept={{ text: strings.buttons.ok, onPress: cut, disabled: !picture || isCutting }}
        style={styles.buttons}
      />
    </DarkScreen>
  );
}

interface CropFrameProps {
  frame: Frame;
  shown: Size;
  onChange: (frame: Frame) => void;
}

function CropFrame({ frame, shown, onChange }: CropFrameProps) {
  const held = useRef({ frame, edges });

  const start = useStableCallback((x: number, y: number) => {
    held.current = { frame, edges: grab(frame, { x, y }, shown) };
  });
  const move = useStableCallback((x: number, y: number) =>
    onChange(drag(held.current.frame, held.current.edges, { x, y }, shown)),
  );
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => start(nativeEvent.locationX, nativeEvent.locationY),
      onPanResponderMove: (_, { dx, dy }) => move(dx, dy),
    }),
  );

  const resize = (edge: Edge, steps: number) =>
    onChange(drag(frame, [edge], { x: (steps * shown.width) / 20, y: (steps * shown.height) / 20 }, shown));
  const place = {
    left: percent(frame.left),
    top: percent(frame.top),
    right: percent(1 - frame.right),
    bottom: percent(1 - frame.bottom),
  };
  return (
    <View style={[StyleSheet.absoluteFill, ownTouches]} {...panHandlers}>
      <View style={styles.untouched}>
        <View style={[styles.shade, { height: place.top, left: 0, right: 0, top: 0 }]} />
        <View style={[styles.shade, { height: place.bottom, left: 0, right: 0, bottom: 0 }]} />
        <View style={[styles.shade, { width: place.left, left: 0, top: place.top, bottom: place.bottom }]} />
        <View style={[styles.shade, { width: place.right, right: 0, top: place.top, bottom: place.bottom }]} />
        <View style={[styles.frame, place]}>
          {edges.map((edge) => (
            <CropEdge key={edge} edge={edge} share={frame[edge]} onMove={(steps) => resize(edge, steps)} />
          ))}
        </View>
      </View>
    </View>
  );
}

const percent = (share: number): DimensionValue => `${share * 100}%`;

const ownTouches = Platform.select({ web: { touchAction: "none" } as object });

const styles = StyleSheet.create({
  room: { flex: 1, margin: 24, alignItems: "center", justifyContent: "center" },
  buttons: { paddingHorizontal: 16, paddingBottom: 16 },
  untouched: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  shade: { position: "absolute", backgroundColor: "rgba(0, 0, 0, 0.6)" },
  frame: { position: "absolute", borderWidth: 1, borderColor: baseColors.white },
});
