import { createRef } from "react";
import type { SheetHandle } from "./withAnimation";

export interface ActionSheetData {
  /** The sheet's name for screen readers. */
  name?: string;
  options?: string[];
  /** The index of the current choice, which is marked. Commands have none. */
  chosen?: number;
  callback?: (index: number, text: string) => void;
}

export const actionSheet = createRef<SheetHandle<ActionSheetData>>();

/** Lets the user choose one of a few texts. Works outside components, too. */
export const ActionSheet = {
  show: (data: ActionSheetData) => actionSheet.current?.show(data),
};
