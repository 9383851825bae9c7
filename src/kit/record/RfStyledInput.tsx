/*
 * Puts a plain `TextInput` into a `TextRow`. The field takes each new text before the caller's
 * `onChangeText` hears of it.
 */
import { TextInput } from "react-native";
import { TextRow, type TextRowProps } from "./TextRow";

interface RfStyledInputProps extends TextRowProps {
  onChangeText?: (text: string) => void;
}

/** A text field in a card. */
export const RfStyledInput = ({ onChangeText, ...props }: RfStyledInputProps) => (
  <TextRow
    {...props}
    renderInput={(input, change) => (
      <TextInput
        {...input}
        onChangeText={(text) => {
          change(text);
          onChangeText?.(text);
        }}
      />
    )}
  />
);
