import { type ReactNode, useEffect, useState } from "react";
import { PdfView as PdfPage, PdfUtil } from "react-native-pdf-light";

interface PdfSize {
  width: number;
  height: number;
}

interface PdfViewProps {
  /** The path of the file on the phone. */
  path: string;
  onError: (error: unknown) => void;
  /** Lays out the pages, given their sizes; `drawPage` renders one of them. */
  renderPages: (sizes: PdfSize[], drawPage: (place: number, size: PdfSize) => ReactNode) => ReactNode;
}

/** A PDF file. The browser build ignores `renderPages` and uses the browser's own viewer. */
export function PdfView({ path, onError, renderPages }: PdfViewProps) {
  const [sizes, setSizes] = useState<PdfSize[]>();

  useEffect(() => {
    PdfUtil.getPageSizes(path).then(setSizes, onError);
  }, [path]);

  return (
    sizes &&
    renderPages(sizes, (place, size) => (
      <PdfPage source={path} page={place} resizeMode="contain" onError={onError} style={size} />
    ))
  );
}
