/*
 * Opens a camera in an overlay when its handle is called, passes the first code to the caller and
 * closes once the caller's answer settles. Each opening gets a new id, which serves as open flag,
 * as key of the inner scanner and as the mark by which a late close is recognised. The inner part
 * stops the camera while the app is locked and swaps the hint for a message if the camera has a
 * problem.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Rect } from "react-native-svg";
import { isLocked } from "@/core/session/localSettings";
import { useTypeSelector } from "@/core/state";
import { logException } from "@/core/tracking";
import { type CameraProblem, CodeCamera } from "@/platform/camera";
import { strings } from "@/texts/strings";
import { baseColors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { FilledButton } from "../basics/FilledButton";
import { TarveloIcon } from "../basics/TarveloIcon";
import { DarkScreen } from "../overlays/DarkScreen";
import { Overlay } from "../overlays/OverlayHost";

export { SIGN_IN_LINK as LOGIN_QR_CODE_MATCH } from "@/core/session/signIn";

export interface QrCodeScannerHandle {
  openScanner: () => void;
}

interface QrCodeScannerProps {
  ref?: Ref<QrCodeScannerHandle>;
  /** Gets the text of the first code that is read. The scanner stays open until the promise settles. */
  successCallback: (text: string) => unknown;
}

/** A camera over the whole app that reads one code. */
export function QrCodeScanner({ ref, successCallback }: QrCodeScannerProps) {
  // Undefined means closed. Ids start at 1, so the falsy check below never mistakes an opening for
  // a closed scanner. As the id is also the key, opening again mounts a fresh `Scanner` whose
  // `hasRead` is false.
  const [openId, setOpenId] = useState<number>();
  // The empty dependency list keeps one handle for the component's whole life. That is sound
  // because it uses only the state setter, which React keeps stable, and a module function.
  useImperativeHandle(ref, () => ({ openScanner: () => setOpenId(nextId()) }), []);
  if (!openId) return null;

  // By its id, so that a slow answer does not close a scanner opened meanwhile.
  const close = () => setOpenId((now) => (now === openId ? undefined : now));
  return (
    <Overlay name={strings.buttons.camera} close={close}>
      <Scanner key={openId} successCallback={successCallback} close={close} />
    </Overlay>
  );
}

/**
 * Shared by all scanners in the app, so an id is not used twice while the app runs.
 */
let lastId = 0;
const nextId = () => ++lastId;

interface ScannerProps {
  successCallback: (text: string) => unknown;
  close: () => void;
}

function Scanner({ successCallback, close }: ScannerProps) {
  const { height } = useWindowDimensions();
  // While the app is locked the camera is unmounted, but this component stays, so a code that was
  // already read is not read again after unlocking.
  const isCovered = useTypeSelector(isLocked);
  const [isBusy, setIsBusy] = useState(false);
  const [hasProblem, setProblem] = useState(false);
  // A ref, not state: a second scan can arrive before React renders again, and it must already see
  // the change.
  const hasRead = useRef(false);

  // The camera reports the same code again and again while it is in view.
  const read = async (text: string) => {
    if (hasRead.current) return;
    // Set before the await, so scans during a slow callback return at once. It is never reset;
    // only a new opening reads again.
    hasRead.current = true;
    setIsBusy(true);
    try {
      // The await also accepts a callback that returns no promise, and the try catches both a
      // direct throw and a rejection.
      await successCallback(text);
    } catch (error) {
      logException(error);
    }
    // Reached after success and failure alike, so an error does not leave the user with a scanner
    // that ignores further codes.
    close();
  };

  return (
    <DarkScreen onClose={close}>
      <View style={[styles.preview, { height: height * 0.7 }]}>
        {!isCovered && (
          <CodeCamera onScan={read} renderProblem={(problem) => <NoPicture {...problem} setProblem={setProblem} />}>
            <View style={styles.aim} pointerEvents="none">
              <Svg width="60%" height="60%" viewBox="0 0 100 98">
                <Rect x={0.5} y={0.5} width={99} height={97} rx={4} fill="none" stroke="gold" strokeOpacity={0.5} />
              </Svg>
            </View>
          </CodeCamera>
        )}
      </View>
      <View style={[styles.footer, { minHeight: height * 0.25 }]}>
        {!hasProblem && <CustomText style={styles.hint}>{strings.texts.scanHint}</CustomText>}
        {isBusy && <ActivityIndicator size="large" color={baseColors.white} />}
      </View>
    </DarkScreen>
  );
}

/**
 * Tells the scanner about the problem by being mounted: the effect hides the scan hint, and its
 * cleanup brings the hint back when the camera stops rendering this message.
 */
function NoPicture({ reason, solve, setProblem }: CameraProblem & { setProblem: (isThere: boolean) => void }) {
  useEffect(() => {
    setProblem(true);
    return () => setProblem(false);
  }, [setProblem]);

  return (
    <View style={styles.problem}>
      <TarveloIcon name="camera" size={48} color={baseColors.gray_3} />
      <CustomText style={styles.problemText}>
        {reason === "failed" ? strings.errors.cameraFailed : strings.errors.permissionsNotReceived}
      </CustomText>
      <FilledButton
        text={reason === "blocked" ? strings.settings.settings : strings.buttons.repeat}
        onPress={solve}
        buttonStyle={styles.solve}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { flexShrink: 1 },
  aim: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  footer: { padding: 16, gap: 16 },
  hint: { color: baseColors.white, fontSize: 16 },
  problem: { flex: 1, alignItems: "center", justifyContent: "center", gap: 20, padding: 24 },
  solve: { width: "auto", minWidth: 160 },
  problemText: { color: baseColors.white, fontSize: 16, textAlign: "center" },
});
