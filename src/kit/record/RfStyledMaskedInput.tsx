import { strings } from "@/texts/strings";
import { MaskedTextInput } from "../fields/MaskedTextInput";
import { applyMask, digitsOf } from "../fields/mask";
import { TextRow, type TextRowProps } from "./TextRow";

interface RfStyledMaskedInputProps extends TextRowProps {
  /** The mask for what the field holds, see `applyMask`. */
  createMask: (value: string) => string;
  /** What is stored of the digits; the digits themselves if left out. */
  formatValue?: (digits: string) => string;
}

/** A number of a card, grouped by a mask. */
export const RfStyledMaskedInput = ({ createMask, formatValue, ...props }: RfStyledMaskedInputProps) => (
  <TextRow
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
