import { createRef } from "react";
import { trackEvent } from "@/core/tracking";
import type { SheetHandle } from "./withAnimation";

export interface TooltipDescription {
  title?: string;
  /** Plain or HTML, as `HtmlText` draws it. */
  text: string;
  onLinkPress?: (href: string) => void;
  /** Colours the question mark that leads here. */
  color?: string;
}

export const tooltipSheet = createRef<SheetHandle<TooltipDescription>>();

/** Explains something, from anywhere. */
export const Tooltip = {
  show: ({ title, text, onLinkPress }: TooltipDescription) => {
    trackEvent("tooltip_open", { title });
    tooltipSheet.current?.show({ title, text, onLinkPress });
  },
};
