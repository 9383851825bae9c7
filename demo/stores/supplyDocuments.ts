/*
 * Makes the PDF documents of a supply and answers with links to them. Each `serve` call registers
 * one route and says how to turn the store, the orders and the supply into a file. `serve` does
 * the shared work: it finds the supply, narrows down its orders, runs the maker and stores the
 * result. Labels are drawn by `makeLabels`, one to a page, and tables by `makeSheet`. The routes
 * object has to exist before the first `serve` call, which runs while the module loads.
 */
import { listIn } from "../base/paging";
import { drawBarcode, drawTable, label, makePdf, paper } from "../base/pdf";
import type { Store } from "../base/store";
import { keepUpload } from "../site/uploads";
import type { Order } from "./order";
import { adminRoutes } from "./session";
import { ordersOf, type Supply, supplies } from "./supplies";

/** Labels, picking lists and acts of supplies. */
export const supplyDocumentRoutes = adminRoutes();

/**
 * Any language other than "en" gets the Russian text.
 */
const textOf = ({ language }: Store, en: string, ru: string) => (language === "en" ? en : ru);

/** A label for each order. */
serve("orders_labels", (_, orders) =>
  makeLabels(
    orders.map(({ external_id, number }) => ({ code: external_id ?? "", texts: [external_id ?? "", `№ ${number}`] })),
  ),
);

/** A label for each piece. */
serve("products_labels", (_, orders) =>
  makeLabels(
    orders
      .flatMap(({ order_lines }) => order_lines)
      .flatMap((line) =>
        Array.from({ length: Math.ceil(line.quantity) }, () => ({
          code: String(2_000_000_000_000 + (line.variant_id ?? 0)),
          texts: [line.sku, line.title],
        })),
      ),
  ),
);

/** One label for the whole supply. */
serve("supply_labels", (store, _, supply) =>
  makeLabels([
    { code: String(70_000_000 + supply.id), texts: [`${textOf(store, "Supply", "Поставка")} № ${supply.number}`] },
  ]),
);

// One row for each order, with its goods on separate lines in a single cell, such as "Mug × 2".
serve("orders_selection_sheet", (store, orders, supply) =>
  makeSheet(store, supply, [
    ["№", textOf(store, "Goods", "Товары")],
    ...orders.map(({ number, order_lines }) => [
      String(number),
      order_lines.map(({ title, quantity }) => `${title} × ${quantity}`).join("\n"),
    ]),
  ]),
);

serve("products_selection_sheet", (store, orders, supply) => {
  // Adds up quantities by title across orders: two mugs in one order and one in another make a
  // single row with 3. Different goods with the same title are counted together.
  const pieces = new Map<string, number>();
  for (const { title, quantity } of orders.flatMap(({ order_lines }) => order_lines)) {
    pieces.set(title, (pieces.get(title) ?? 0) + quantity);
  }
  // Sorted by title, though the quantity is the first column.
  const rows = [...pieces].sort(([a], [b]) => a.localeCompare(b)).map(([title, quantity]) => [String(quantity), title]);
  return makeSheet(store, supply, [[textOf(store, "Pieces", "Кол-во"), textOf(store, "Goods", "Товар")], ...rows]);
});

// The number of the act is needed to match the path but isn't read; the sheet depends on the
// supply and its orders alone.
serve("shipment_act/:act{\\d+}", (store, orders, supply) =>
  makeSheet(store, supply, [
    [textOf(store, "Order", "Заказ"), textOf(store, "Departure", "Отправление")],
    ...orders.map(({ number, external_id }) => [String(number), external_id ?? ""]),
  ]),
);

/** Answers with the URL of the finished file. `order_ids` in the query limits it to some orders. */
function serve(path: string, make: (store: Store, orders: Order[], supply: Supply) => Promise<Blob>) {
  // A path that ends in a parameter with a pattern, like that of the act, is served without
  // ".json".
  const ending = path.endsWith("}") ? "" : ".json";
  supplyDocumentRoutes.get(`/mobile/supplies/:id{\\d+}/${path}${ending}`, async (context) => {
    const { store } = context.var;
    const supply = supplies.get(store, context.req.param("id") ?? "");
    // Ids arrive as text and are compared as numbers. An empty list means all orders of the
    // supply, not none.
    const ids = listIn(context, "order_ids").map(Number);
    const orders = ordersOf(store, supply).filter(({ id }) => !ids.length || ids.includes(id));
    // Drops the parameter from the file's name: the act of supply number 507 becomes
    // "shipment_act-507.pdf".
    const [name] = path.split("/");
    const file = await make(store, orders, supply);
    return context.json({ url: keepUpload(store.account.main_host, `${name}-${supply.number}.pdf`, file) });
  });
}

const makeLabels = (labels: { code: string; texts: string[] }[]) =>
  makePdf(label, (document) => {
    for (const { code, texts } of labels) {
      document.addPage();
      // The barcode gets digits only, so "12-34" is drawn as 1234, while the text below it keeps
      // the code as it is.
      drawBarcode(document, code.replace(/\D/g, ""), 46);
      for (const text of texts) document.fontSize(8).text(text, { height: 22, ellipsis: true });
    }
    // A PDF without pages can't be opened.
    if (!labels.length) document.addPage();
  });

/**
 * The first row holds the column titles. Rows need two cells, to match the two columns given to
 * `drawTable`.
 */
const makeSheet = (store: Store, { number }: Supply, rows: string[][]) =>
  makePdf(paper, (document) => {
    document
      .addPage()
      .font("bold")
      .fontSize(18)
      .text(`${textOf(store, "Supply", "Поставка")} № ${number}`);
    // Goes back from the heading's size to a smaller one before the table is drawn.
    document.fontSize(10).moveDown();
    drawTable(document, [70, 440], rows);
  });
