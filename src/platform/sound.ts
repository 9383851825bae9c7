// The player's browser build finds a class there when it loads.
import "expo-modules-core";
import { type AudioPlayer, useAudioPlayer, useAudioPlayerStatus } from "expo-audio";
import { useEffect } from "react";
import { attemptLater } from "./attempt";
import { setAudioMode } from "./audioMode";

/** Voices one at a time. */
let audible: AudioPlayer | undefined;

/** A voice that plays would be recorded along. */
export const hush = () => audible?.pause();

/** Plays a sound from the start, at once. Positions are seconds. */
export function useSound(uri: string, onError: () => void) {
  // An iPhone would end a recording with the sound.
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
