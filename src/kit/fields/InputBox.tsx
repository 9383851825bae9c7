import {
  type ComponentProps,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { type StyleProp, StyleSheet, TextInput, type TextStyle, View, type ViewStyle } from "react-native";
import { LARGEST_TEXT, useTextScale } from "@/platform/textSize";
import { strings } from "@/texts/strings";
import { fonts } from "@/theme/fonts";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { LockContext } from "../basics/Lockable";
import { FieldError } from "./FieldError";

interface InputBoxProps extends Omit<ComponentProps<typeof TextInput>, "value" | "onChange" | "style" | "ref"> {
  ref?: Ref<Pick<TextInput, "focus">>;
  label: string;
  required?: boolean;
  value?: string | number | null;
  onChange?: (text: string) => void;
  /** False makes it read-only. */
  editMode?: boolean;
  error?: string;
  rightComponent?: ReactNode;
  cardStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A text field as a row of a settings screen. */
export function InputBox({
  ref,
  label,
  required = false,
  value,
  onChange,
  editMode = true,
  error = "",
  autoFocus = false,
  rightComponent,
  cardStyle,
  inputStyle,
  labelStyle,
  onFocus,
  onBlur,
  ...props
}: InputBoxProps) {
  const isLocked = use(LockContext);
  const input = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const errorId = useId();
  const caption = required ? `${label} *` : label;

  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);

  useEffect(() => {
    if (!autoFocus) return;
    // Android doesn't open the keyboard while the screen is still sliding in.
    const timer = setTimeout(() => input.current?.focus(), 500);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View
      style={[
        styles.row,
        { borderColor: error ? colors.danger : isFocused ? colors.primary : colors.border },
        cardStyle,
      ]}
    >
      <View style={styles.field}>
        <CustomText type="caption1" color="secondaryText" aria-hidden style={[styles.label, labelStyle]}>
          {caption}
        </CustomText>
        <TextInput
          placeholder={editMode ? strings.enterText : undefined}
          {...props}
          ref={input}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          value={String(value ?? "")}
          onChangeText={onChange}
          editable={editMode && !isLocked}
          maxFontSizeMultiplier={LARGEST_TEXT}
          placeholderTextColor={colors.secondaryText}
          accessibilityLabel={caption}
          accessibilityHint={error || undefined}
          aria-describedby={error ? errorId : undefined}
          aria-invalid={!!error}
          style={[styles.input, { paddingTop: 10 + 18 * useTextScale() }, inputStyle]}
        />
        <View id={errorId}>
          <FieldError error={error} style={styles.error} />
        </View>
      </View>
      {rightComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    backgroundColor: colors.screenBackground,
  },
  field: { flex: 1 },
  // The input extends below its label, so that a tap on the label focuses it, too.
  label: { position: "absolute", top: 10, left: 0, right: 0, pointerEvents: "none" },
  input: {
    ...fonts.regular,
    minHeight: 62,
    paddingHorizontal: 0,
    paddingBottom: 10,
    fontSize: 17,
    color: colors.text,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  error: { marginTop: -6, paddingBottom: 10 },
});
