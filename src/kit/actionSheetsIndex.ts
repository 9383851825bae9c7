/** The kit's sheets, for screens that render their own. */
export { RangeDatePickerActionSheet } from "./fields/RangeDatePickerActionSheet";
export { ActionSheetComponent } from "./sheets/ActionSheetComponent";
export { MenuActionSheet } from "./sheets/MenuActionSheet";
export { TooltipActionSheet } from "./sheets/TooltipActionSheet";
