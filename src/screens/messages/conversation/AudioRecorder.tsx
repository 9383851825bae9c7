import { useIsFocused } from "@react-navigation/native";
import dayjs from "dayjs";
import { useEffect, useState } from "react";
import { ActivityIndicator, Animated, StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { Toast } from "@/core/notices/toast";
import { requestAudioRecordingPermission } from "@/core/permissions";
import { isLocked } from "@/core/session/localSettings";
import { useTypeSelector } from "@/core/state";
import type { LocalAttachment } from "@/data/messages/drafts";
import { useSlide } from "@/kit/overlays/useSlide";
import { CustomText, NativeTouchable, TarveloIcon, TextButton } from "@/kit/uiKitIndex";
import { attemptLater } from "@/platform/attempt";
import { files } from "@/platform/files";
import { type VoiceFile, VoiceToOgg } from "@/platform/VoiceToOgg";
import { useVoiceRecorder } from "@/platform/voiceRecorder";
import { formatSeconds } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { composerStyles } from "./composerStyles";

interface AudioRecorderProps {
  disabled: boolean;
  recordCallback: (voice: LocalAttachment) => void;
  /** Told whether a voice message is on its way to `recordCallback`. */
  onRecording: (isRecording: boolean) => void;
}

/** Records a voice message; while it does, it lies over the input. */
export function AudioRecorder({ disabled, recordCallback, onRecording }: AudioRecorderProps) {
  const [state, setState] = useState<"stopped" | "started" | "postProcessing">("stopped");
  const [recording, setRecording] = useState({ uri: "", name: "" });
  const [, runOnce] = useRunOnce();
  useEffect(() => onRecording(state !== "stopped"), [state]);

  const start = async () => {
    if (!(await requestAudioRecordingPermission())) return;
    setRecording({ uri: "", name: `audio_message_${dayjs().format("HHmmss_DDMMYYYY")}` });
    setState("started");
  };
  const fail = useStableCallback(() => {
    setState("stopped");
    Toast.showNormal(strings.errors.audioRecordError);
  });
  const convert = (uri: string) => {
    setRecording(({ name }) => ({ uri, name }));
    setState("postProcessing");
  };
  const finish = async (voice: VoiceFile) => {
    try {
      const { size } = await files.info(voice.path);
      if (voice.path !== recording.uri) await attemptLater(() => files.remove(recording.uri));
      recordCallback({ ...voice, byte_size: size, isTemporary: true });
      setState("stopped");
    } catch {
      fail();
    }
  };

  if (state === "started") return <Recording onStop={convert} onCancel={() => setState("stopped")} onError={fail} />;
  if (state === "postProcessing") {
    return (
      <View style={composerStyles.button}>
        <ActivityIndicator size="small" color={colors.loader} />
        <VoiceToOgg recording={recording.uri} name={recording.name} onDone={finish} />
      </View>
    );
  }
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
  onStop: (uri: string) => void;
  onCancel: () => void;
  onError: () => void;
}

/** Whoever leaves the conversation, or the phone, no longer speaks to it: nothing stays of it. */
function Recording({ onStop, onCancel, onError }: RecordingProps) {
  const { seconds, stop } = useVoiceRecorder(onError);
  const [, runOnce] = useRunOnce();
  const isPhoneLeft = useTypeSelector(isLocked);
  const isInSight = useIsFocused() && !isPhoneLeft;
  useEffect(() => {
    if (!isInSight) onCancel();
  }, [isInSight]);

  return (
    <>
      <Panel seconds={seconds} onCancel={onCancel} />
      <NativeTouchable
        onPress={() => runOnce(() => stop().then((uri) => (uri ? onStop(uri) : onCancel()), onError))}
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
