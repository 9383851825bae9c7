/*
 * Shows a linked video as a tile with its thumbnail and plays it in an overlay. The link is
 * reduced to an id, and the checked id serves both as the key for loading the thumbnail and as
 * part of the player's address. If the check fails, the overlay shows an error text instead of the
 * player.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { VIDEO_SITE } from "@/core/requests/addresses";
import { getVideo } from "@/data/catalogue/videos";
import { useTileSize } from "@/kit/lists/HorizontalList";
import { useLoad } from "@/kit/lists/useLoad";
import { DarkScreen } from "@/kit/overlays/DarkScreen";
import { Overlay } from "@/kit/overlays/OverlayHost";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { WebView } from "@/platform/webView";
import { strings } from "@/texts/strings";
import { baseColors, colors } from "@/theme/palettes";
import { getVideoId } from "./getVideoId";

interface YoutubeAttachmentProps {
  videoUrl: string;
  /**
   * Read out for the tile, and also the name of the overlay and the title of the player.
   */
  label: string;
  /** Called by a press instead of playing the video. */
  onPress?: () => void;
  /** Rendered over the picture. */
  children?: ReactNode;
}

/** The preview picture of a linked video. A press plays the video. */
export function YoutubeAttachment({ videoUrl, label, onPress, children }: YoutubeAttachmentProps) {
  const height = useTileSize();
  const width = useVideoWidth();
  const id = getVideoId(videoUrl);
  // `getVideoId` returns other texts unchanged. These must not get into a URL.
  const playable = /^[\w-]+$/.test(id) ? id : null;
  const { answer } = useLoad(() => getVideo(id), playable);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  // The play icon appears only without `onPress`, because only then does a press open the overlay.
  return (
    <>
      <NativeTouchable
        onPress={onPress ?? (() => setOpen(true))}
        accessibilityLabel={label}
        style={[styles.tile, { height, width }]}
      >
        {answer?.thumbnail_url && (
          <Image source={answer.thumbnail_url} style={StyleSheet.absoluteFill} contentFit="cover" />
        )}
        {!onPress && <TarveloIcon name="play-circle" size={40} color={colors.white} style={styles.play} />}
        {children}
      </NativeTouchable>
      {isOpen && (
        <Overlay name={label} close={close}>
          <DarkScreen onClose={close}>
            <View style={styles.room}>{playable ? <Player id={playable} title={label} /> : <NoVideo />}</View>
          </DarkScreen>
        </Overlay>
      )}
    </>
  );
}

/**
 * The width of a 16:9 picture as high as a tile: a height of 90 gives a width of 160.
 */
export const useVideoWidth = () => (useTileSize() * 16) / 9;

/**
 * The box is as high as the window is wide, so a window 390 wide gives a height of 390. The `room`
 * style centres it vertically.
 */
function Player({ id, title }: { id: string; title: string }) {
  const { width } = useWindowDimensions();
  return (
    <View style={{ height: width }}>
      <WebView
        source={{ uri: `${VIDEO_SITE}/embed/${encodeURIComponent(id)}?autoplay=1&playsinline=1` }}
        title={title}
        isPlayer
        style={styles.player}
      />
    </View>
  );
}

const NoVideo = () => (
  <CustomText color="white" style={styles.failure}>
    {strings.errors.loadDataError}
  </CustomText>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 5,
    backgroundColor: colors.secondaryText,
  },
  play: { opacity: 0.9 },
  room: { flex: 1, justifyContent: "center" },
  player: { backgroundColor: baseColors.black },
  failure: { padding: 16, textAlign: "center" },
});
