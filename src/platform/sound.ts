// expo-audio needs a global class of this package when its browser build loads.
import "expo-modules-core";
import { type AudioPlayer, useAudioPlayer, useAudioPlayerStatus } from "expo-audio";
import { useEffect } from "react";
import { attemptLater } from "./attempt";
import { setAudioMode } from "./audioMode";

/** The player that was started last: only one plays at a time. */
let audible: AudioPlayer | undefined;

/** Called before a recording, which would pick up the sound. */
export const pauseSound = () => audible?.pause();

/** Plays a sound as soon as it is rendered. Positions are in seconds. */
export function useSound(uri: string, onError: () => void) {
  // Otherwise iOS closes the audio session at the end of the sound, and a recording with it.
  const player = useAudioPlayer({ uri }, { updateInterval: 1000, keepAudioSessionActive: true });
  const { playing, currentTime, duration, didJustFinish, error } = useAudioPlayerStatus(player);

  const play = () => {
    if (audible !== player) audible?.pause();
    audible = player;
    player.play();
  };

  useEffect(() => {
    attemptLater(setAudioMode);
    play();
    return () => {
      if (audible === player) audible = undefined;
    };
  }, [player]);
  useEffect(() => {
    if (!didJustFinish) return;
    player.pause();
    player.seekTo(0);
  }, [didJustFinish]);
  useEffect(() => {
    if (error) onError();
  }, [error]);

  return {
    isPlaying: playing,
    position: currentTime,
    duration: Number.isFinite(duration) ? duration : 0,
    toggle: () => (playing ? player.pause() : play()),
    seek: (seconds: number) => void player.seekTo(seconds),
  };
}
