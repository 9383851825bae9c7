/** The kit's sheets, for screens that place one of their own. */
export { RangeDatePickerActionSheet } from "./fields/RangeDatePickerActionSheet";
export { ActionSheetComponent } from "./sheets/ActionSheetComponent";
export { MenuActionSheet } from "./sheets/MenuActionSheet";
export { TooltipActionSheet } from "./sheets/TooltipActionSheet";
