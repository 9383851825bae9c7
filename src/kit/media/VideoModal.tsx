/*
 * Plays one video over the whole screen, opened through a ref instead of props. `show` puts the
 * video's data into state, which mounts the overlay and the player; closing clears that state and
 * so unmounts both. When loading fails, the player gives way to a message and a button that tries
 * again.
 */
import { type Ref, useImperativeHandle, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { Video } from "@/platform/video";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { FilledButton } from "../basics/FilledButton";
import { DarkScreen } from "../overlays/DarkScreen";
import { Overlay } from "../overlays/OverlayHost";

interface VideoData {
  uri: string;
  title?: string;
}

export interface VideoHandle {
  show: (data: VideoData) => void;
}

/** A full-screen video that starts by itself. */
export function VideoModal({ ref }: { ref?: Ref<VideoHandle> }) {
  const [shown, setShown] = useState<VideoData>();
  // The state setter serves as `show` itself, so a second call while a video is open replaces its
  // data.
  useImperativeHandle(ref, () => ({ show: setShown }), []);
  if (!shown) return null;

  const close = () => setShown(undefined);
  return (
    <Overlay name={shown.title ?? strings.buttons.video} close={close}>
      <DarkScreen title={shown.title} onClose={close}>
        <Player uri={shown.uri} />
      </DarkScreen>
    </Overlay>
  );
}

function Player({ uri }: Pick<VideoData, "uri">) {
  const [hasFailed, setFailed] = useState(false);
  const fail = useStableCallback(() => setFailed(true));
  // A failure takes `Video` out of the tree, so the repeat button mounts a new one instead of
  // reviving the failed one.
  if (!hasFailed) return <Video uri={uri} isPlaying onError={fail} style={styles.video} />;

  return (
    <View style={styles.failure}>
      <CustomText color="white">{strings.errors.loadDataError}</CustomText>
      <FilledButton text={strings.buttons.repeat} onPress={() => setFailed(false)} buttonStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  video: { flex: 1 },
  failure: { flex: 1, alignItems: "center", justifyContent: "center", gap: 16 },
  button: { width: "auto", minWidth: 160 },
});
