import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import { CustomAnimatedInput, type CustomAnimatedInputProps } from "./CustomAnimatedInput";
import { cleanNumber, readNumber } from "./cleanNumber";

export interface NumberInputProps
  extends Omit<CustomAnimatedInputProps, "value" | "onChange" | "onChangeText" | "createMask"> {
  value?: number | null;
  /** Gets null for an empty field. */
  onChange: (value: number | null) => void;
  /** With 0 no minus can be typed. */
  min?: number;
  /** Adds the buttons − and +, which change the value by one. */
  withSteps?: boolean;
}

/** A field for a number, with a decimal comma or point. */
export function NumberInput({ value = null, onChange, min = -Infinity, withSteps, ...props }: NumberInputProps) {
  const [typed, setTyped] = useState("");
  // Keeps the text as typed, such as "1.", while it means the same number.
  const text = readNumber(typed) === value ? typed : String(value ?? "");

  const type = (next: string) => {
    const clean = cleanNumber(next, min < 0);
    setTyped(clean);
    onChange(readNumber(clean));
  };

  // Rounded to thousandths, since 1.1 - 1 is 0.10000000000000009.
  const step = (by: number) => onChange(Math.max(min, Math.round((Number(value) + by) * 1000) / 1000));

  return (
    <CustomAnimatedInput
      keyboardType="numeric"
      {...props}
      value={text}
      onChangeText={type}
      rightComponent={
        withSteps ? (
          <View style={styles.steps}>
            <Step icon="minus" label={strings.spoken.less} onPress={() => step(-1)} />
            <View style={styles.line} />
            <Step icon="plus" label={strings.spoken.more} onPress={() => step(1)} />
          </View>
        ) : (
          props.rightComponent
        )
      }
    />
  );
}

const Step = ({ icon, label, onPress }: { icon: "minus" | "plus"; label: string; onPress: () => void }) => (
  <NativeTouchable onPress={onPress} accessibilityLabel={label} style={styles.step}>
    <TarveloIcon name={icon} size={22} color={colors.primary} />
  </NativeTouchable>
);

const styles = StyleSheet.create({
  steps: { flexDirection: "row", alignItems: "center" },
  step: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  line: { width: 1, height: 24, backgroundColor: colors.border },
});
