import { actionSheet } from "./ActionSheet";
import { ActionSheetComponent } from "./ActionSheetComponent";

/** The one sheet that `ActionSheet` opens. */
export const ActionSheetModal = () => (
  <ActionSheetComponent ref={actionSheet} contentContainerStyle={{ paddingHorizontal: 0 }} />
);
