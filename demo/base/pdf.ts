type Document = PDFKit.PDFDocument;

/** In points: a sheet of paper, and the label that thermal printers take. */
export const paper = { size: "A4", margin: 40 };
export const label = { size: [164, 113] as [number, number], margin: 10 };

/** A real, small PDF; its letters are Latin and Russian. */
export async function makePdf(format: typeof paper | typeof label, draw: (document: Document) => void): Promise<Blob> {
  // Loaded when first needed: the services start faster without it.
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

/** Rows of texts under their headings; a page more when they need it. */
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

/** Digits as bars that scanners read: interleaved 2 of 5. */
export function drawBarcode(document: Document, digits: string, height: number) {
  const even = digits.length % 2 ? `0${digits}` : digits;
  const pairs = even.match(/../g) ?? [];
  // By turns a bar and a gap; the first digit of a pair gives the bars, the second the gaps.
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
