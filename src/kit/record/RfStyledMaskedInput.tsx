import { strings } from "@/texts/strings";
import { MaskedTextInput } from "../fields/MaskedTextInput";
import { applyMask, digitsOf } from "../fields/mask";
import { TextRow, type TextRowProps } from "./TextRow";

interface RfStyledMaskedInputProps extends TextRowProps {
  /** Returns the mask for a value, see `applyMask`. */
  createMask: (value: string) => string;
  /** Turns the digits into the stored value; by default they are stored as they are. */
  formatValue?: (digits: string) => string;
}

/** A field for digits in a card, grouped by a mask. */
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
