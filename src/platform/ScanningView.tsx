import { Camera, CameraView } from "expo-camera";
import { type ReactNode, useEffect, useState } from "react";
import { Linking, StyleSheet, View } from "react-native";
import { appState } from "./appState";

export interface CameraProblem {
  /** Blocked: refused for good, so that only the phone's settings help. */
  reason: "refused" | "blocked" | "failed";
  /** Asks once more, or opens the settings. */
  solve: () => void;
}

export interface ScanningViewProps {
  /** Called again and again while a code is in view. */
  onScan: (text: string) => void;
  /** Drawn over the camera's preview. */
  children?: ReactNode;
  /** Drawn in place of the preview if there is none. */
  renderProblem?: (problem: CameraProblem) => ReactNode;
}

/** The camera's preview, filling its parent; black until the camera permission is known. */
export function ScanningView({ onScan, children, renderProblem }: ScanningViewProps) {
  const [state, setState] = useState<"asking" | "open" | CameraProblem["reason"]>("asking");

  useEffect(() => {
    if (state === "asking") askForCamera().then(setState);
    // Ask again when the user returns, perhaps from the settings.
    if (state === "blocked") return appState.onChange((now) => now === "active" && setState("asking"));
  }, [state]);

  if (state === "asking") return <View style={styles.frame} />;
  if (state !== "open") {
    const solve = () => (state === "blocked" ? void Linking.openSettings() : setState("asking"));
    return <View style={styles.frame}>{renderProblem?.({ reason: state, solve })}</View>;
  }
  return (
    <View style={styles.frame}>
      <CameraView
        style={styles.frame}
        barcodeScannerSettings={{ barcodeTypes: ["qr", "datamatrix", "ean13", "ean8", "code128", "code39", "upc_a"] }}
        // Android's `data` is a display text, which may lack the separators of a marking code.
        onBarcodeScanned={({ raw, data }) => onScan(raw ?? data)}
        onMountError={() => setState("failed")}
      />
      {children}
    </View>
  );
}

async function askForCamera() {
  try {
    const { granted, canAskAgain } = await Camera.requestCameraPermissionsAsync();
    if (granted) return "open";
    // A browser without a camera also answers "not granted". `isAvailableAsync` throws on phones.
    const isThere = await CameraView.isAvailableAsync().catch(() => true);
    if (!isThere) return "failed";
    return canAskAgain ? "refused" : "blocked";
  } catch {
    return "failed";
  }
}

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: "black" } });
