/*
 * Shows a video attachment in one of two ways. On iOS, outside the small mode, a player sits
 * directly in the message. In the other cases a placeholder picture is shown, and a press opens
 * the video in a modal through its ref, with the file name as title.
 */
import { useRef } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { VideoHandle } from "@/kit/media/VideoModal";
import { VideoModal } from "@/kit/media/VideoModal";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { Image } from "@/platform/image";
import { Video } from "@/platform/video";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import placeholder from "../../../../assets/video-placeholder.png";
import type { AttachmentFile } from "./attachmentFile";

/** A video. It plays inside the message on iPhones, and full screen elsewhere. */
export function VideoAttachment({ file, minMode = false }: { file: AttachmentFile; minMode?: boolean }) {
  const { width, height } = useWindowDimensions();
  const video = useRef<VideoHandle>(null);
  // Follows the window, also when it is rotated: 400 by 800 gives a frame of 240 by 240.
  const size = { width: width * 0.6, height: height * 0.3 };

  // The small mode is left out, so a tile in the input bar shows the placeholder and opens the
  // modal on iOS too.
  if (device.os === "ios" && !minMode) {
    return (
      <View style={[styles.frame, size]}>
        <Video uri={file.path} style={styles.fill} />
      </View>
    );
  }
  return (
    <>
      <NativeTouchable
        onPress={() => video.current?.show({ uri: file.path, title: file.filename })}
        accessibilityLabel={spokenName(strings.video, file.filename)}
        style={minMode ? styles.fill : { width: size.width }}
      >
        <Image source={placeholder} style={[styles.frame, minMode ? styles.fill : size]} />
        {!minMode && (
          <CustomText type="caption1" numberOfLines={1}>
            {file.filename}
          </CustomText>
        )}
      </NativeTouchable>
      <VideoModal ref={video} />
    </>
  );
}

/**
 * `fill` takes its size from the parent, so the small mode needs a parent with a set size, such as
 * the tile in `InputBarAttachment`.
 */
const styles = StyleSheet.create({
  frame: { overflow: "hidden", borderRadius: 12 },
  fill: { width: "100%", height: "100%" },
});
