/*
 * Renders a value as text with links while it is read-only, and through the caller's `renderInput`
 * while it can be edited. `CardRow` supplies the label, the error and the double press that opens
 * the field. The input is stretched under the label to the edges of the row by negative margins,
 * which equal paddings offset, so the text itself stays in place.
 */
import { type ReactNode, use } from "react";
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle } from "react-native";
import { useTextScale } from "@/platform/textSize";
import { strings } from "@/texts/strings";
import { fonts } from "@/theme/fonts";
import { redesignColors } from "@/theme/palettes";
import { LockContext } from "../basics/Lockable";
import { TextWithLinks } from "../html/TextWithLinks";
import { type CardProps, CardRow, cardRowStyles, ROW_PADDING, valueStyle } from "./CardRow";
import { type InCard, useCardInput } from "./useCardInput";

type OwnTextProps = Pick<
  TextInputProps,
  "placeholder" | "keyboardType" | "multiline" | "selectTextOnFocus" | "onFocus"
>;

export interface TextRowProps extends CardProps, InCard<string>, OwnTextProps {
  inputStyle?: StyleProp<TextStyle>;
  /** Only for the read-only text. */
  textStyle?: StyleProp<TextStyle>;
}

interface OpenInput extends TextInputProps {
  ref: (input: unknown) => void;
  "aria-invalid": boolean;
}

interface Props extends TextRowProps {
  /** Formats the value to be read. */
  read?: (value: string) => string;
  /**
   * Whoever implements this spreads `input` onto a text input and calls `change` with the value to
   * store. `RfStyledMaskedInput`, for example, passes on formatted digits.
   */
  renderInput: (input: OpenInput, change: (text: string) => void) => ReactNode;
}

/** A card's row with a text that is edited in place. */
export function TextRow({
  name,
  value,
  onChange,
  editMode,
  inputStyle,
  textStyle,
  read,
  renderInput,
  placeholder = strings.enterText,
  keyboardType,
  multiline,
  selectTextOnFocus,
  onFocus,
  ...row
}: Props) {
  const input = useCardInput({ name, value, onChange, editMode });
  // A locked form keeps its inputs on screen but stops typing in them; it doesn't turn them back
  // into read-only text.
  const isLocked = use(LockContext);
  const text = String(input.value ?? "");
  const shown = read?.(text) ?? text;
  // Must match the label's real height, which grows with the user's text size. At a scale of 1 it
  // is 18, so the input starts 18 + 10 = 28 points higher and has a top padding of 28; at 1.5 both
  // are 37.
  const labelHeight = cardRowStyles.label.lineHeight * useTextScale();
  const own = { placeholder, keyboardType, multiline, selectTextOnFocus, onFocus };

  // No `onPress` is passed, so an editable row has no press area that could take taps from the
  // input. `CardRow` also hides its label from screen readers then, which is why the input carries
  // the label and the error itself.
  return (
    <CardRow {...row} input={input} spoken={shown}>
      {input.isEditable ? (
        renderInput(
          {
            ...own,
            ref: input.ref,
            value: text,
            editable: !isLocked,
            autoFocus: input.isOpen,
            onSubmitEditing: input.isOpen && !multiline ? input.save : undefined,
            accessibilityLabel: row.label,
            accessibilityHint: input.error,
            "aria-invalid": !!input.error,
            selectionColor: redesignColors.accentColor,
            placeholderTextColor: redesignColors.secondaryText,
            style: [
              fonts.regular,
              valueStyle,
              styles.input,
              // The input fills the whole row, so that a tap on the label focuses it.
              { marginTop: -labelHeight - ROW_PADDING, paddingTop: labelHeight + ROW_PADDING },
              multiline && styles.growing,
              inputStyle,
            ],
          },
          input.change,
        )
      ) : (
        <TextWithLinks style={[valueStyle, inputStyle, textStyle]}>{shown}</TextWithLinks>
      )}
    </CardRow>
  );
}

/**
 * 60 is the least height of the row's content, too: 10 of padding, 18 for the label, 22 for a line
 * and 10 of padding. The negative bottom margin covers the row's lower padding, and
 * `paddingBottom` puts the same space back inside the input.
 */
const styles = StyleSheet.create({
  input: {
    minHeight: 60,
    marginBottom: -ROW_PADDING,
    paddingHorizontal: 0,
    paddingBottom: ROW_PADDING,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  // `fieldSizing` lets it grow with its text in the browser, too.
  growing: { textAlignVertical: "top", ...{ fieldSizing: "content" } },
});
