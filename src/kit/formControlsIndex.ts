/** The fields that are bound to a form, for screens. */
export { FormAutocompleteAddress } from "./forms/FormAutocompleteAddress";
export { FormCheckboxGroup } from "./forms/FormCheckboxGroup";
export { FormCheckboxLine } from "./forms/FormCheckboxLine";
export { FormInput } from "./forms/FormInput";
export { FormNumberInput } from "./forms/FormNumberInput";
export { FormSegmentButton } from "./forms/FormSegmentButton";
export { FormSelect } from "./forms/FormSelect";
export { FormSelectMultiple } from "./forms/FormSelectMultiple";
export { FormSelectRow } from "./forms/FormSelectRow";
export { FormSingleDatePicker } from "./forms/FormSingleDatePicker";
export { FormSingleTimePicker } from "./forms/FormSingleTimePicker";
