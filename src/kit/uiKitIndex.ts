/**
 * The shared controls, and what lies above the whole app, for screens. A control loads when it is first used, as long as
 * metro.config.js has `inlineRequires` on; without it, the start loads them all.
 */

export { Toast } from "@/core/toast";
export { ActionSheet } from "./ActionSheet";
export { ActionSheetModal } from "./ActionSheetModal";
export { ActivityIndicatorCustom } from "./ActivityIndicatorCustom";
export { AutocompleteAddress } from "./AutocompleteAddress";
export { BottomStickyButton } from "./BottomStickyButton";
export { Card } from "./Card";
export { CardNB } from "./CardNB";
export { CheckBox } from "./CheckBox";
export { CheckboxLine } from "./CheckboxLine";
export { CustomAnimatedInput } from "./CustomAnimatedInput";
export { CustomText } from "./CustomText";
export { FilledButton } from "./FilledButton";
export { ListOverlay } from "./ListOverlay";
export { NativeTouchable } from "./NativeTouchable";
export { QrCodeScanner } from "./QrCodeScanner";
export { RadioButtonLine } from "./RadioButtonLine";
export { SegmentButton } from "./SegmentButton";
export { Select } from "./Select";
export { SelectMultiple } from "./SelectMultiple";
export { SelectRow } from "./SelectRow";
export { SingleDatePicker } from "./SingleDatePicker";
export { SingleTimePicker } from "./SingleTimePicker";
export { SwitchRow } from "./SwitchRow";
export { TarveloIcon } from "./TarveloIcon";
export { TextButton } from "./TextButton";
export { ToastProvider } from "./ToastProvider";
export { Tooltip } from "./Tooltip";
export { TooltipModal } from "./TooltipModal";
