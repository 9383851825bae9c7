import { type ComponentProps, useRef, useState } from "react";
import { TextInput, type TextInputChangeEvent } from "react-native";
import { applyMask, caretAfter, digitsOf, editMasked, prefixOf } from "./mask";

interface MaskedTextInputProps extends Omit<ComponentProps<typeof TextInput>, "onChangeText" | "selection"> {
  /** With or without the mask's own characters. */
  value?: string;
  /** The mask for what has been typed so far, see `applyMask`. */
  createMask: (digits: string) => string;
  onChangeText?: (masked: string, digits: string) => void;
}

/** A text field for digits that groups them while they are typed, pasted or deleted, also in the middle. */
export function MaskedTextInput({ value = "", createMask, onChangeText, ...props }: MaskedTextInputProps) {
  const [isFocused, setFocused] = useState(false);
  const [edited, setEdited] = useState<{ digitsBeforeCaret: number }>();
  const caretNow = useRef<Caret>(undefined);

  const digits = digitsOf(value);
  const mask = createMask(digits);
  const text = digits ? applyMask(mask, digits) : isFocused ? prefixOf(mask) : "";
  const place = edited && caretAfter(edited.digitsBeforeCaret, text);

  const change = (after: string) => {
    const caret = caretNow.current ?? { place: after.length };
    caretNow.current = undefined;
    const edit = editMasked({ before: text, after, caret, createMask });
    setEdited({ digitsBeforeCaret: edit.digitsBeforeCaret });
    onChangeText?.(applyMask(createMask(edit.digits), edit.digits), edit.digits);
  };

  return (
    <TextInput
      {...props}
      value={text}
      // Only in the middle of the text. At its end the caret stays by itself, and flickers less on phones.
      selection={place !== undefined && place < text.length ? { start: place, end: place } : undefined}
      onChange={(event) => {
        caretNow.current = caretOf(event);
        props.onChange?.(event);
      }}
      onChangeText={change}
      onSelectionChange={(event) => {
        setEdited(undefined);
        props.onSelectionChange?.(event);
      }}
      onFocus={(event) => {
        setFocused(true);
        props.onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        props.onBlur?.(event);
      }}
    />
  );
}

interface Caret {
  place: number;
  /** The Delete key, which removes what follows the caret. */
  isForward?: boolean;
}

/** On phones the change event has the caret's position, in the browser the field itself. */
function caretOf({ nativeEvent, target }: TextInputChangeEvent): Caret | undefined {
  const { selection, inputType } = nativeEvent as { selection?: { end: number }; inputType?: string };
  const place = selection?.end ?? (target as unknown as Partial<HTMLInputElement> | null)?.selectionStart;
  return typeof place === "number" ? { place, isForward: inputType === "deleteContentForward" } : undefined;
}
