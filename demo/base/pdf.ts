type Document = PDFKit.PDFDocument;

/** Page formats: a sheet of paper, and a label for thermal printers. Sizes are in points. */
export const paper = { size: "A4", margin: 40 };
export const label = { size: [164, 113] as [number, number], margin: 10 };

/** Makes a PDF with a font for Latin and Cyrillic texts. */
export async function makePdf(format: typeof paper | typeof label, draw: (document: Document) => void): Promise<Blob> {
  // Loaded on first use, since it slows down the start of the services.
  const PDFDocument: typeof import("pdfkit") = require("pdfkit");
  const document = new PDFDocument({ ...format, autoFirstPage: false });
  const parts: Uint8Array[] = [];
  const ended = new Promise<void>((resolve) => document.on("data", (part) => parts.push(part)).on("end", resolve));
  document.registerFont("text", font("400Regular")).registerFont("bold", font("700Bold")).font("text").fontSize(10);
  draw(document);
  document.end();
  await ended;
  return new Blob(parts as BlobPart[], { type: "application/pdf" });
}

const font = (weight: string) => require.resolve(`@expo-google-fonts/golos-text/${weight}/GolosText_${weight}.ttf`);

/** Draws a table whose first row is the header, on as many pages as it needs. */
export function drawTable(document: Document, widths: number[], rows: string[][]) {
  for (const [index, row] of rows.entries()) {
    document.font(index ? "text" : "bold");
    const height = Math.max(...row.map((text, column) => document.heightOfString(text, { width: widths[column] })));
    if (document.y + height > document.page.height - document.page.margins.bottom) document.addPage();
    const { y } = document;
    let x = document.page.margins.left;
    for (const [column, text] of row.entries()) {
      const width = widths[column] ?? 0;
      document.text(text, x, y, { width: width - 8 });
      x += width;
    }
    document.x = document.page.margins.left;
    document.y = y + height + 6;
  }
  document.font("text");
}

/** Draws a barcode of the kind "interleaved 2 of 5". */
export function drawBarcode(document: Document, digits: string, height: number) {
  const even = digits.length % 2 ? `0${digits}` : digits;
  const pairs = even.match(/../g) ?? [];
  // Bars and gaps alternate: the first digit of each pair is encoded in the bars, the second in the gaps.
  const widths = pairs.flatMap(([first, second]) =>
    [0, 1, 2, 3, 4].flatMap((index) => [barsOf(first)[index], barsOf(second)[index]]),
  );
  const pattern = ["n", "n", "n", "n", ...widths, "w", "n", "n"].map((width) => (width === "w" ? 3 : 1));
  const { left, right } = document.page.margins;
  const unit = (document.page.width - left - right) / pattern.reduce((sum, width) => sum + width, 0);
  const { y } = document;
  let x = left;
  for (const [index, width] of pattern.entries()) {
    if (index % 2 === 0) document.rect(x, y, width * unit, height).fill("#000");
    x += width * unit;
  }
  document.y = y + height + 4;
}

const barsOf = (digit = "0") => bars[Number(digit)] ?? "";
const bars = ["nnwwn", "wnnnw", "nwnnw", "wwnnn", "nnwnw", "wnwnn", "nwwnn", "nnnww", "wnnwn", "nwnwn"];
