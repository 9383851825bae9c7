/**
 * The shared controls, and what lies above the whole app, for screens. A control loads when it is first used, as long as
 * metro.config.js has `inlineRequires` on; without it, the start loads them all.
 */

export { Toast } from "@/core/notices/toast";
export { ActivityIndicatorCustom } from "./basics/ActivityIndicatorCustom";
export { BottomStickyButton } from "./basics/BottomStickyButton";
export { Card } from "./basics/Card";
export { CardNB } from "./basics/CardNB";
export { CustomText } from "./basics/CustomText";
export { FilledButton } from "./basics/FilledButton";
export { NativeTouchable } from "./basics/NativeTouchable";
export { TarveloIcon } from "./basics/TarveloIcon";
export { TextButton } from "./basics/TextButton";
export { AutocompleteAddress } from "./fields/AutocompleteAddress";
export { CheckBox } from "./fields/CheckBox";
export { CheckboxLine } from "./fields/CheckboxLine";
export { CustomAnimatedInput } from "./fields/CustomAnimatedInput";
export { QrCodeScanner } from "./fields/QrCodeScanner";
export { RadioButtonLine } from "./fields/RadioButtonLine";
export { RangeDatePicker } from "./fields/RangeDatePicker";
export { SegmentButton } from "./fields/SegmentButton";
export { Select } from "./fields/Select";
export { SelectMultiple } from "./fields/SelectMultiple";
export { SelectRow } from "./fields/SelectRow";
export { SingleDatePicker } from "./fields/SingleDatePicker";
export { SingleTimePicker } from "./fields/SingleTimePicker";
export { SwitchRow } from "./fields/SwitchRow";
export { GalleryModal } from "./media/GalleryModal";
export { ToastProvider } from "./overlays/ToastProvider";
export { ActionSheet } from "./sheets/ActionSheet";
export { ActionSheetModal } from "./sheets/ActionSheetModal";
export { ListOverlay } from "./sheets/ListOverlay";
export { Tooltip } from "./sheets/Tooltip";
export { TooltipModal } from "./sheets/TooltipModal";
