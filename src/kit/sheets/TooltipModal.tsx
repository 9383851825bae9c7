import { tooltipSheet } from "./Tooltip";
import { TooltipActionSheet } from "./TooltipActionSheet";

/** The one sheet that `Tooltip` opens. */
export const TooltipModal = () => <TooltipActionSheet ref={tooltipSheet} />;
