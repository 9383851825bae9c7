/** The inputs of record cards, for screens. */
export { RfStyledCheckBox } from "./RfStyledCheckBox";
export { RfStyledDatePicker } from "./RfStyledDatePicker";
export { RfStyledInput } from "./RfStyledInput";
export { RfStyledMaskedInput } from "./RfStyledMaskedInput";
export { RfStyledPicker } from "./RfStyledPicker";
