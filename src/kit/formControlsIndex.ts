/** The fields that are bound to a form, for screens. */
export { FormAutocompleteAddress } from "./FormAutocompleteAddress";
export { FormCheckboxGroup } from "./FormCheckboxGroup";
export { FormCheckboxLine } from "./FormCheckboxLine";
export { FormInput } from "./FormInput";
export { FormSegmentButton } from "./FormSegmentButton";
export { FormSelect } from "./FormSelect";
export { FormSelectMultiple } from "./FormSelectMultiple";
export { FormSelectRow } from "./FormSelectRow";
export { FormSingleDatePicker } from "./FormSingleDatePicker";
export { FormSingleTimePicker } from "./FormSingleTimePicker";
