import { type ComponentProps, type ReactNode, type Ref, use, useId, useState } from "react";
import { Animated, StyleSheet, TextInput, View } from "react-native";
import { LARGEST_TEXT } from "@/platform/textSize";
import { fonts } from "@/theme/fonts";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { LockContext } from "../basics/Lockable";
import { useSlide } from "../overlays/useSlide";
import { FieldLine } from "./FieldLine";
import { TEXT_BOTTOM, useFieldSizes } from "./fieldSizes";
import { MaskedTextInput } from "./MaskedTextInput";

export interface CustomAnimatedInputProps extends Omit<ComponentProps<typeof TextInput>, "ref" | "onChangeText"> {
  /** The label: in place of the text while the field is empty, above it otherwise. */
  placeholder?: string;
  /** Shown in the empty field: what leaving it empty means. */
  emptyText?: string;
  required?: boolean;
  error?: string;
  inputRef?: Ref<TextInput>;
  /** Makes it a field for digits, see `MaskedTextInput`. */
  createMask?: (digits: string) => string;
  /** A masked field also passes the digits without the mask. */
  onChangeText?: (text: string, digits?: string) => void;
  fontSize?: number;
  textColor?: string;
  rightComponent?: ReactNode;
}

/** A text field with a floating label. It reserves room for an error, so that nothing moves when one appears. */
export function CustomAnimatedInput({
  value = "",
  placeholder = "",
  emptyText = "",
  required = false,
  error,
  inputRef,
  createMask,
  fontSize = 17,
  textColor = colors.text,
  editable = true,
  multiline = false,
  rightComponent,
  style,
  onFocus,
  onBlur,
  ...props
}: CustomAnimatedInputProps) {
  const isLocked = use(LockContext);
  const [isFocused, setFocused] = useState(false);
  const errorId = useId();
  const isRaised = isFocused || value !== "" || emptyText !== "";
  const label = required ? `${placeholder} *` : placeholder;
  const sizes = useFieldSizes(fontSize);
  // A read-only text is shown in full.
  const isGrowing = multiline || !editable;

  const input = {
    ...props,
    editable: editable && !isLocked,
    ref: inputRef,
    value,
    placeholder: emptyText,
    placeholderTextColor: colors.secondaryText,
    multiline: isGrowing,
    maxFontSizeMultiplier: LARGEST_TEXT,
    accessibilityLabel: props.accessibilityLabel ?? label,
    // Phones read out the error as a hint, browsers by `aria-describedby`.
    accessibilityHint: error,
    "aria-describedby": error ? errorId : undefined,
    "aria-invalid": !!error,
    "aria-required": required,
    onFocus: (event: Parameters<NonNullable<typeof onFocus>>[0]) => {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur: (event: Parameters<NonNullable<typeof onBlur>>[0]) => {
      setFocused(false);
      onBlur?.(event);
    },
    style: [
      styles.input,
      { paddingTop: sizes.labelHeight, fontSize, color: textColor },
      isGrowing
        ? [styles.growing, { minHeight: sizes.height, paddingTop: sizes.labelHeight + 3 }]
        : { height: sizes.height },
      style,
    ],
  };

  return (
    <FieldLine error={error} errorId={errorId} isFocused={isFocused}>
      <View style={styles.field}>
        {createMask ? <MaskedTextInput {...input} createMask={createMask} /> : <TextInput {...input} />}
        <FloatingLabel text={label} isRaised={isRaised} fontSize={fontSize} />
      </View>
      {rightComponent}
    </FieldLine>
  );
}

function FloatingLabel({ text, isRaised, fontSize }: { text: string; isRaised: boolean; fontSize: number }) {
  const [position] = useSlide(isRaised, { duration: 200 });
  const { labelHeight, lowered, scale } = useFieldSizes(fontSize);

  return (
    <Animated.View
      aria-hidden
      pointerEvents="none"
      style={[
        styles.label,
        {
          height: labelHeight,
          // Scaled down, the label has room for a longer text.
          width: isRaised ? `${100 / scale}%` : "100%",
          transform: [
            { translateY: position.interpolate({ inputRange: [0, 1], outputRange: [lowered, 0] }) },
            { scale: position.interpolate({ inputRange: [0, 1], outputRange: [1, scale] }) },
          ],
        },
      ]}
    >
      <CustomText color="secondaryText" numberOfLines={1} style={{ fontSize }}>
        {text}
      </CustomText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  input: {
    ...fonts.regular,
    width: "100%",
    paddingHorizontal: 0,
    paddingBottom: TEXT_BOTTOM,
    // The line under the field shows the focus.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  // `fieldSizing` lets it grow with its text in the browser, too.
  growing: { textAlignVertical: "top", ...{ fieldSizing: "content" } },
  label: { position: "absolute", top: 0, left: 0, justifyContent: "center", transformOrigin: "top left" },
});
