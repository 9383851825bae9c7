/*
 * Shows a picture in a frame and opens it in a gallery on a press. A failed load sets `hasFailed`;
 * the effect then waits for `PAUSE` and raises `tries`, which is the key of the image, so a new
 * one is mounted and loads again. When the retries are used up, the refresh icon replaces the
 * picture, and a press starts the count anew instead of opening the gallery.
 */
import { Image } from "expo-image";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import { useMemoizedUri } from "@/core/hooks/useMemoizedUri";
import type { GalleryHandle } from "@/kit/media/GalleryModal";
import { GalleryModal, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { AttachmentFile } from "./attachmentFile";

/**
 * Retries after the first load. The loads run with `tries` from 0 to 5, so the picture is lost at
 * the sixth failure in a row.
 */
const RETRIES = 5;
/**
 * In milliseconds, between a failure and the next load.
 */
const PAUSE = 2000;

/** A picture that opens full screen. If it fails to load, it is retried several times, then with a tap. */
export function ImageAttachment({ file, minMode = false }: { file: AttachmentFile; minMode?: boolean }) {
  const { width, height } = useWindowDimensions();
  const gallery = useRef<GalleryHandle>(null);
  const uri = useMemoizedUri(file.path);
  const [{ tries, hasFailed }, setState] = useState({ tries: 0, hasFailed: false });
  const isLost = hasFailed && tries >= RETRIES;

  useEffect(() => {
    if (!hasFailed || isLost) return;
    // `hasFailed` must go back to false, so that the next failure changes it again and restarts
    // this effect. The cleanup stops the timer if the view goes away during the pause.
    const timer = setTimeout(() => setState({ tries: tries + 1, hasFailed: false }), PAUSE);
    return () => clearTimeout(timer);
  }, [hasFailed, isLost, tries]);

  const press = () => {
    if (isLost) setState({ tries: 0, hasFailed: false });
    else gallery.current?.show({ imageUris: [file.path] });
  };

  return (
    <>
      <NativeTouchable
        onPress={press}
        accessibilityLabel={spokenName(isLost ? strings.refresh : strings.photo, file.filename)}
        style={[styles.frame, minMode ? styles.small : { width: width * 0.5, height: height * 0.4 }]}
      >
        {isLost ? (
          <TarveloIcon name="refresh" size={32} color={colors.secondaryText} />
        ) : (
          <Image
            key={tries}
            // A newly signed address would load the picture again: it is used only after a failure.
            source={{ uri: tries > 0 ? file.path : uri }}
            contentFit="cover"
            style={styles.picture}
            onError={() => setState({ tries, hasFailed: true })}
          />
        )}
      </NativeTouchable>
      <GalleryModal ref={gallery} />
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: colors.gray_7,
  },
  small: { width: "100%", height: "100%" },
  picture: { width: "100%", height: "100%" },
});
