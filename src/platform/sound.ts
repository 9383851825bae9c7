// The player's browser build finds a class there when it loads.
import "expo-modules-core";
import { type AudioPlayer, setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from "expo-audio";
import { useEffect } from "react";
import { attemptLater } from "./attempt";

/** Voices one at a time. */
let audible: AudioPlayer | undefined;

/** Plays a sound from the start, at once. Positions are seconds. */
export function useSound(uri: string, onError: () => void) {
  const player = useAudioPlayer({ uri }, { updateInterval: 1000 });
  const { playing, currentTime, duration, didJustFinish, error } = useAudioPlayerStatus(player);

  const play = () => {
    if (audible !== player) audible?.pause();
    audible = player;
    player.play();
  };

  useEffect(() => {
    // A voice is to be heard although the phone is muted.
    attemptLater(() => setAudioModeAsync({ playsInSilentMode: true }));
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
