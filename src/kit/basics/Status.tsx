import { useRef } from "react";
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from "react-native";
import { inkOn } from "@/theme/contrast";
import { type ListOption, ListOverlay } from "../sheets/ListOverlay";
import type { SheetHandle } from "../sheets/withAnimation";
import { CustomText, type CustomTextProps } from "./CustomText";
import { NativeTouchable } from "./NativeTouchable";
import { TarveloIcon } from "./TarveloIcon";

interface StatusLook {
  text: string;
  /** By default one that is readable on the background. */
  textColor?: string;
  backgroundColor: string;
  containerStyle?: StyleProp<ViewStyle>;
}

interface StatusProps<Option extends ListOption> extends StatusLook {
  tooltip?: CustomTextProps["tooltip"];
  /** Makes the pill a picker. A choice shows only once the caller passes the new status. */
  onChange?: (option: Option) => void;
  options?: readonly Option[];
  /** The option that `text` names. */
  selected?: Option;
}

/** A pill that names the state of a record, and may let the user choose another. */
export function Status<Option extends ListOption>({
  text,
  backgroundColor,
  textColor = inkOn(backgroundColor),
  containerStyle,
  tooltip,
  onChange,
  options = [],
  selected,
}: StatusProps<Option>) {
  const look = { text, textColor, backgroundColor, containerStyle };
  if (onChange) return <StatusPicker {...look} onChange={onChange} options={options} selected={selected} />;

  if (tooltip) {
    return (
      <View style={[styles.pill, styles.pressable, containerStyle, { backgroundColor }]}>
        <CustomText type="caption2" tooltip={tooltip} style={{ color: textColor }}>
          {text}
        </CustomText>
      </View>
    );
  }
  // No View around it: lists draw many of these.
  return (
    <CustomText type="caption2" style={[styles.pill, containerStyle, { backgroundColor, color: textColor }]}>
      {text}
    </CustomText>
  );
}

interface StatusPickerProps<Option extends ListOption> extends StatusLook {
  onChange: (option: Option) => void;
  options: readonly Option[];
  selected?: Option;
}

function StatusPicker<Option extends ListOption>({
  text,
  textColor,
  backgroundColor,
  containerStyle,
  onChange,
  options,
  selected,
}: StatusPickerProps<Option>) {
  const sheet = useRef<SheetHandle<undefined>>(null);
  const { width } = useWindowDimensions();

  return (
    <>
      <NativeTouchable
        onPress={() => sheet.current?.show()}
        accessibilityLabel={text}
        hitSlop={11}
        style={[styles.pill, styles.pressable, styles.picker, containerStyle, { backgroundColor }]}
      >
        <CustomText type="caption2" numberOfLines={1} style={{ color: textColor, maxWidth: width * 0.4 }}>
          {text}
        </CustomText>
        <TarveloIcon name="caret-down-16px" size={12} color={textColor} />
      </NativeTouchable>
      <ListOverlay ref={sheet} label={text} options={options} selected={selected} onSelect={onChange} fontSize={15} />
    </>
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4 },
  // A picker is as high as a pill with a tooltip.
  pressable: { minHeight: 32, justifyContent: "center" },
  picker: { flexDirection: "row", alignItems: "center", gap: 2 },
});
