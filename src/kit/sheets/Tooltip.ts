import { createRef } from "react";
import { trackEvent } from "@/core/tracking";
import type { SheetHandle } from "./withAnimation";

export interface TooltipDescription {
  title?: string;
  /** Plain or HTML, as `HtmlText` draws it. */
  text: string;
  onLinkPress?: (href: string) => void;
  /** The colour of the question mark that opens the help. */
  color?: string;
}

export const tooltipSheet = createRef<SheetHandle<TooltipDescription>>();

/** Opens a help text. Works outside components, too. */
export const Tooltip = {
  show: ({ title, text, onLinkPress }: TooltipDescription) => {
    trackEvent("tooltip_open", { title });
    tooltipSheet.current?.show({ title, text, onLinkPress });
  },
};
