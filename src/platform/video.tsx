// expo-video needs a global class of this package when its browser build loads.
import "expo-modules-core";
import { setVideoCacheSizeAsync, useVideoPlayer, VideoView } from "expo-video";
import { useEffect } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { attemptLater } from "./attempt";

interface VideoProps {
  /** A web URL or a path on the phone. */
  uri: string;
  isPlaying?: boolean;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

// Only allowed before the first player is created.
attemptLater(() => setVideoCacheSizeAsync(200 * 1024 * 1024));

/** A video with the phone's own controls and full screen. `isPlaying` starts it at once. */
export function Video({ uri, isPlaying = false, onError, style }: VideoProps) {
  const player = useVideoPlayer({ uri, useCaching: /^https?:/.test(uri) });

  useEffect(() => {
    if (isPlaying) player.play();
  }, [player]);

  useEffect(() => {
    const listener = player.addListener("statusChange", ({ status }) => {
      if (status === "error") onError?.();
    });
    return () => listener.remove();
  }, [player, onError]);

  return (
    <VideoView player={player} nativeControls fullscreenOptions={{ enable: true }} contentFit="contain" style={style} />
  );
}
