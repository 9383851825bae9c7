import { useIsFocused } from "@react-navigation/native";
import dayjs from "dayjs";
import { useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { requestAudioRecordingPermission } from "@/core/permissions";
import { isLocked } from "@/core/session/localSettings";
import { useTypeSelector } from "@/core/state";
import type { LocalAttachment } from "@/data/messages/drafts";
import { useSlide } from "@/kit/overlays/useSlide";
import { CustomText, NativeTouchable, TarveloIcon, TextButton, Toast } from "@/kit/uiKitIndex";
import { files } from "@/platform/files";
import { recordingType } from "@/platform/recorder";
import { useVoiceRecorder } from "@/platform/voiceRecorder";
import { formatSeconds } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { composerStyles } from "./composerStyles";

interface AudioRecorderProps {
  disabled: boolean;
  /** Gets the voice message. May be called after the screen was closed. */
  recordCallback: (voice: LocalAttachment) => void;
  onRecording: (isRecording: boolean) => void;
}

/** The microphone button. During a recording its panel covers the input. */
export function AudioRecorder({ disabled, recordCallback, onRecording }: AudioRecorderProps) {
  /** The name of the file that is being recorded, without its extension. */
  const [name, setName] = useState<string>();
  const [, runOnce] = useRunOnce();
  const isRecording = name !== undefined;
  useEffect(() => onRecording(isRecording), [isRecording]);

  const start = async () => {
    if (await requestAudioRecordingPermission()) setName(`audio_message_${dayjs().format("HHmmss_DDMMYYYY")}`);
  };
  const end = () => setName(undefined);
  const fail = () => {
    end();
    Toast.showNormal(strings.errors.audioRecordError);
  };
  const finish = async (path: string) => {
    const { size } = await files.info(path);
    const { extension, mimeType } = recordingType;
    recordCallback({ path, filename: `${name}${extension}`, content_type: mimeType, byte_size: size, isVoice: true });
    end();
  };

  if (isRecording) return <Recording onStop={finish} onCancel={end} onError={fail} />;
  return (
    <NativeTouchable
      onPress={() => runOnce(start)}
      disabled={disabled}
      accessibilityLabel={strings.spoken.record}
      style={composerStyles.button}
    >
      <TarveloIcon name="microphone" size={28} color={disabled ? colors.secondaryText : colors.primary} />
    </NativeTouchable>
  );
}

interface RecordingProps {
  onStop: (path: string) => Promise<void>;
  onCancel: () => void;
  onError: () => void;
}

/** Leaving the conversation or the phone cancels the recording, unless it was stopped before. */
function Recording({ onStop, onCancel, onError }: RecordingProps) {
  const { seconds, stop } = useVoiceRecorder(onError);
  const [, runOnce] = useRunOnce();
  const isPhoneLeft = useTypeSelector(isLocked);
  const isInSight = useIsFocused() && !isPhoneLeft;
  useEffect(() => {
    if (!isInSight) onCancel();
  }, [isInSight]);

  const finish = async () => {
    try {
      const path = await stop();
      if (path) await onStop(path);
      else onCancel();
    } catch {
      onError();
    }
  };

  return (
    <>
      <Panel seconds={seconds} onCancel={onCancel} />
      <NativeTouchable
        onPress={() => runOnce(finish)}
        accessibilityLabel={strings.spoken.stop}
        style={composerStyles.button}
      >
        <TarveloIcon name="stop-circle" size={32} color={colors.primary} />
      </NativeTouchable>
    </>
  );
}

function Panel({ seconds, onCancel }: { seconds: number; onCancel: () => void }) {
  const [isOpen, setOpen] = useState(false);
  const [shown] = useSlide(isOpen, { duration: 300 });
  useEffect(() => setOpen(true), []);

  return (
    <Animated.View style={[styles.panel, { opacity: shown, transform: [{ scaleX: shown }] }]}>
      <View style={[styles.dot, seconds % 2 === 1 && styles.dim]} />
      <CustomText style={styles.time}>{formatSeconds(seconds)}</CustomText>
      <TextButton title={strings.buttons.cancel} onPress={onCancel} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    zIndex: 1,
    left: 0,
    right: 96,
    top: 0,
    bottom: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingLeft: 16,
    transformOrigin: "right",
    backgroundColor: colors.screenBackground,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.red },
  dim: { opacity: 0.2 },
  time: { flex: 1, fontVariant: ["tabular-nums"] },
});
