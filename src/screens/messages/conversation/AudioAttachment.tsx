import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { hasHttpProtocol } from "@/core/requests/addresses";
import { fetchToCache } from "@/core/requests/fileTransfer";
import { useAppDispatch } from "@/core/state";
import { CustomText, NativeTouchable, TarveloIcon, Toast } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { useSound } from "@/platform/sound";
import { toPlayable } from "@/platform/VoiceToOgg";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { AttachmentFile } from "./attachmentFile";
import { PositionSlider } from "./PositionSlider";

interface AudioAttachmentProps {
  file: AttachmentFile;
  /** Shows only the button. */
  minMode?: boolean;
}

/** A voice message or another sound. It is loaded when it is first played. */
export function AudioAttachment({ file, minMode = false }: AudioAttachmentProps) {
  const dispatch = useAppDispatch();
  const [source, setSource] = useState<string>();
  const [isPreparing, runOnce] = useRunOnce();

  const fail = () => {
    setSource(undefined);
    Toast.showError(strings.errors.downloadFileError);
  };
  const prepare = () => runOnce(() => dispatch(() => playable(file)).then(setSource, fail));

  const look = { name: file.filename, minMode };
  if (source) return <PlayingSound uri={source} onError={fail} {...look} />;
  return <Player {...look} isPreparing={isPreparing} onToggle={prepare} />;
}

interface Look {
  name: string;
  minMode: boolean;
}

function PlayingSound({ uri, onError, ...look }: Look & { uri: string; onError: () => void }) {
  const { isPlaying, position, duration, toggle, seek } = useSound(uri, onError);
  return (
    <Player {...look} isPlaying={isPlaying} position={position} duration={duration} onToggle={toggle} onSeek={seek} />
  );
}

interface PlayerProps extends Look {
  isPreparing?: boolean;
  isPlaying?: boolean;
  position?: number;
  duration?: number;
  onToggle: () => void;
  onSeek?: (seconds: number) => void;
}

function Player({
  name,
  minMode,
  isPreparing = false,
  isPlaying = false,
  position = 0,
  duration = 0,
  onToggle,
  onSeek,
}: PlayerProps) {
  const button = (
    <NativeTouchable
      onPress={onToggle}
      accessibilityLabel={spokenName(isPlaying ? strings.spoken.pause : strings.spoken.play, name)}
      accessibilityState={{ busy: isPreparing }}
      style={styles.button}
    >
      {isPreparing ? (
        <ActivityIndicator size="small" color={colors.loader} />
      ) : (
        <TarveloIcon name={isPlaying ? "pause-circle" : "play-circle"} size={48} color={colors.primary} />
      )}
    </NativeTouchable>
  );
  if (minMode) return <View style={styles.small}>{button}</View>;

  return (
    <View style={styles.row}>
      {button}
      <View style={styles.facts}>
        {!!name && (
          <CustomText type="caption1" numberOfLines={1}>
            {name}
          </CustomText>
        )}
        <PositionSlider position={position} duration={duration} onSeek={onSeek} />
        <CustomText type="caption1" color="secondaryText">
          {`${toTime(position)} / ${toTime(duration)}`}
        </CustomText>
      </View>
    </View>
  );
}

/** The address to play. iPhones can't stream Ogg: the file is downloaded and converted first. */
async function playable({ path, filename, content_type }: AttachmentFile): Promise<string> {
  if (device.os !== "ios" || content_type !== "audio/ogg") return path;
  return toPlayable(hasHttpProtocol(path) ? await fetchToCache(path, filename || "voice.ogg") : path);
}

/** "1:05" */
function toTime(seconds: number): string {
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, "0")}`;
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  small: { flex: 1, alignItems: "center", justifyContent: "center" },
  row: { flexDirection: "row", alignItems: "center", gap: 8, width: 220, maxWidth: "100%" },
  facts: { flex: 1 },
});
