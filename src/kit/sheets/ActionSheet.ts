import { createRef } from "react";
import type { SheetHandle } from "./withAnimation";

export interface ActionSheetData {
  /** What is chosen, for screen readers. */
  name?: string;
  options?: string[];
  /** The place of the present choice: it is marked. For questions without one there is none. */
  chosen?: number;
  callback?: (index: number, text: string) => void;
}

export const actionSheet = createRef<SheetHandle<ActionSheetData>>();

/** Lets the user choose one of a few texts, from anywhere. */
export const ActionSheet = {
  show: (data: ActionSheetData) => actionSheet.current?.show(data),
};
