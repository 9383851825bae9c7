/*
 * Shows a text in a card and swaps it for an input in the same place once the field is editable.
 * The caller's `renderInput` supplies the input and gets its props along with the function that
 * reports changes. Both states share their basic text style, so the swap moves little.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle } from "react-native";
import { fonts } from "@/theme/fonts";
import { redesignColors } from "@/theme/palettes";
import { TextWithLinks } from "../html/TextWithLinks";
import { type CardProps, InlineCard, valueStyle } from "./InlineCard";
import { type InCard, useCardInput } from "./useCardInput";

type OwnTextProps = Pick<
  TextInputProps,
  "placeholder" | "keyboardType" | "multiline" | "selectTextOnFocus" | "onFocus"
>;

export interface TextCardProps extends CardProps, InCard<string>, OwnTextProps {
  inputStyle?: StyleProp<TextStyle>;
  /** Only for the text that isn't being typed into. */
  textStyle?: StyleProp<TextStyle>;
}

interface OpenInput extends TextInputProps {
  ref: (input: unknown) => void;
  "aria-invalid": boolean;
}

/**
 * `read` affects only the text shown for reading and the one passed on as `spoken`; the input gets
 * the plain value.
 */
interface Props extends TextCardProps {
  /** How the value reads. */
  read?: (value: string) => string;
  /**
   * The props must be passed on to the input, `ref` included, and `change` expects the value to
   * store, which may differ from the typed text.
   */
  renderInput: (input: OpenInput, change: (text: string) => void) => ReactNode;
}

/** A row of a card whose text can be typed where it stands. */
export function TextCard({
  name,
  value,
  onChange,
  editMode,
  inputStyle,
  textStyle,
  read,
  renderInput,
  placeholder,
  keyboardType,
  multiline,
  selectTextOnFocus,
  onFocus,
  ...card
}: Props) {
  const input = useCardInput({ name, value, onChange, editMode });
  // Inputs need a string: `null` and `undefined` become "", and a number such as 5 would become
  // "5".
  const text = String(input.value ?? "");
  const shown = read?.(text) ?? text;
  // Taken out of `card` so that they reach the input and not `InlineCard`. They are spread first,
  // so the props set below them win.
  const own = { placeholder, keyboardType, multiline, selectTextOnFocus, onFocus };

  // Focus follows `isOpen`, not `isEditable`, so a field that is merely editable doesn't ask for
  // it. The return key saves only an open field of one line; in a multiline one it has to start a
  // new line.
  return (
    <InlineCard {...card} input={input} spoken={shown}>
      {input.isEditable ? (
        renderInput(
          {
            ...own,
            ref: input.ref,
            value: text,
            autoFocus: input.isOpen,
            onSubmitEditing: input.isOpen && !multiline ? input.save : undefined,
            accessibilityLabel: card.label,
            accessibilityHint: input.error,
            "aria-invalid": !!input.error,
            selectionColor: redesignColors.accentColor,
            style: [fonts.regular, valueStyle, styles.input, multiline && styles.growing, inputStyle],
          },
          input.change,
        )
      ) : (
        <TextWithLinks style={[valueStyle, inputStyle, textStyle]}>{shown}</TextWithLinks>
      )}
    </InlineCard>
  );
}

/**
 * One line of text without padding is the least height, the same as that of a single line being
 * read.
 */
const styles = StyleSheet.create({
  input: { minHeight: valueStyle.lineHeight, padding: 0, outlineStyle: "solid", outlineWidth: 0 },
  // Grows with its text, in the browser as well.
  growing: { textAlignVertical: "top", ...{ fieldSizing: "content" } },
});
