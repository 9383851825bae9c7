import { TextInput } from "react-native";
import { TextCard, type TextCardProps } from "./TextCard";

interface RfStyledInputProps extends TextCardProps {
  onChangeText?: (text: string) => void;
}

/** A text of a card. */
export const RfStyledInput = ({ onChangeText, ...props }: RfStyledInputProps) => (
  <TextCard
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
