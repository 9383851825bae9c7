import { strings } from "@/texts/strings";
import { MaskedTextInput } from "../fields/MaskedTextInput";
import { applyMask, digitsOf } from "../fields/mask";
import { TextCard, type TextCardProps } from "./TextCard";

interface RfStyledMaskedInputProps extends TextCardProps {
  /** The mask for what the field holds, see `applyMask`. */
  createMask: (value: string) => string;
  /** What is stored of the digits; the digits themselves if left out. */
  formatValue?: (digits: string) => string;
}

/** A number of a card, grouped by a mask. */
export const RfStyledMaskedInput = ({ createMask, formatValue, ...props }: RfStyledMaskedInputProps) => (
  <TextCard
    placeholder={strings.enterNumber}
    {...props}
    read={(value) => applyMask(createMask(digitsOf(value)), value)}
    renderInput={(input, change) => (
      <MaskedTextInput
        {...input}
        createMask={createMask}
        onChangeText={(_, digits) => change(formatValue?.(digits) ?? digits)}
      />
    )}
  />
);
