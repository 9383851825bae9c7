import { type ReactNode, useLayoutEffect } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { onKey } from "@/platform/keys";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface Props {
  onDigit: (digit: number) => void;
  onErase: () => void;
  /** The icon of the key left of the zero. Without it the key is missing. */
  biometrics?: "face" | "fingerprint";
  onBiometrics: () => void;
}

const ROWS = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
];

/** The keypad for digits, which also takes the keys of a keyboard. */
export function CodeKeypad({ onDigit, onErase, biometrics, onBiometrics }: Props) {
  const handleKey = useStableCallback((key: string) => {
    if (/^\d$/.test(key)) onDigit(Number(key));
    else if (key === "Backspace") onErase();
    else return false;
    return true;
  });
  // A layout effect, so that no key press is lost right after the keypad appears.
  useLayoutEffect(() => onKey((key) => handleKey(key) ?? false), []);

  const digit = (value: number) => (
    <Key key={value} label={String(value)} onPress={() => onDigit(value)}>
      <CustomText allowFontScaling={false} style={styles.digit}>
        {value}
      </CustomText>
    </Key>
  );
  return (
    <View style={styles.pad}>
      {ROWS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map(digit)}
        </View>
      ))}
      <View style={styles.row}>
        {biometrics ? (
          <Key label={strings.entrySettings.entranceByBiometrics} onPress={onBiometrics}>
            <TarveloIcon name={biometrics === "face" ? "face-id" : "fingerprint"} size={32} color={colors.primary} />
          </Key>
        ) : (
          <View style={styles.key} />
        )}
        {digit(0)}
        <Key label={strings.buttons.delete} onPress={onErase}>
          <TarveloIcon name="remove" size={28} color={colors.icon} />
        </Key>
      </View>
    </View>
  );
}

function Key({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  const { height } = useWindowDimensions();
  return (
    <NativeTouchable
      onPress={onPress}
      accessibilityLabel={label}
      style={[styles.key, { height: Math.min(76, height * 0.1) }]}
    >
      {children}
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  pad: { width: "100%", maxWidth: 320, alignSelf: "center" },
  row: { flexDirection: "row" },
  key: { flex: 1, alignItems: "center", justifyContent: "center", userSelect: "none" },
  digit: { fontSize: 30 },
});
