import { type ReactNode, useEffect, useState } from "react";
import { PdfView as PdfPage, PdfUtil } from "react-native-pdf-light";

interface PdfSize {
  width: number;
  height: number;
}

interface PdfViewProps {
  /** Where the file lies on the phone. */
  path: string;
  onError: (error: unknown) => void;
  /** Lays out the pages of these sizes; `drawPage` fills a view with one of them. */
  renderPages: (sizes: PdfSize[], drawPage: (place: number, size: PdfSize) => ReactNode) => ReactNode;
}

/** A PDF file. A browser shows it in its own way, whatever the layout. */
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
