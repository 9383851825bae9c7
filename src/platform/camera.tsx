import type { ReactNode } from "react";
import { ScanningView, type ScanningViewProps } from "./ScanningView";

export type { CameraProblem } from "./ScanningView";

/** A camera that reads QR codes and barcodes. */
export const CodeCamera = (props: ScanningViewProps): ReactNode => <ScanningView {...props} />;
