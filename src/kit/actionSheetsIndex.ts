/** The kit's sheets, for screens that place one of their own. */
export { ActionSheetComponent } from "./ActionSheetComponent";
export { MenuActionSheet } from "./MenuActionSheet";
export { TooltipActionSheet } from "./TooltipActionSheet";
