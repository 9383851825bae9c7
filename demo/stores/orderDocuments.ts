import { fieldErrors } from "../base/failures";
import { hostOf } from "../base/hosts";
import { drawTable, makePdf, paper } from "../base/pdf";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { keepUpload } from "../site/uploads";
import { clients } from "./clients";
import type { Order } from "./order";
import { orders } from "./orders";
import { adminRoutes, needs } from "./session";

/** Documents, texts and pages about one order, and the e-mail to its client. */
export const orderDocumentRoutes = adminRoutes();

const mayRead = needs("orders_reading");

const documents = {
  invoice: { en: "Invoice", ru: "Счёт на оплату", hasStamp: true },
  packing_list: { en: "Packing list", ru: "Товарная накладная", hasStamp: true },
  receipt: { en: "Receipt", ru: "Товарный чек", hasStamp: false },
};

orderDocumentRoutes.get("/mobile/orders/:id{\\d+}/order_docs.json", mayRead, ({ var: { store }, req, json }) => {
  const { id } = orders.get(store, req.param("id"));
  return json(
    Object.entries(documents).map(([name, { hasStamp, ...title }]) => ({
      title: title[store.language],
      url: `/admin/orders/${id}/documents/${name}.json`,
      params: hasStamp ? ["without_stamps"] : [],
    })),
  );
});

orderDocumentRoutes.get(
  "/orders/:id{\\d+}/documents/:name{\\w+\\.json}",
  mayRead,
  async ({ var: { store }, req, json }) => {
    const order = orders.get(store, req.param("id"));
    const name = req.param("name").replace(".json", "") as keyof typeof documents;
    const { hasStamp, ...title } = documents[name];
    if (name === "receipt" && order.financial_status !== "paid") {
      return json({ error: store.language === "en" ? "The order is not paid yet" : "Заказ ещё не оплачен" });
    }
    const isStamped = hasStamp && req.query("without_stamps") !== "true";
    return json({ url: await printOrder(store, order, title[store.language], isStamped) });
  },
);

orderDocumentRoutes.get("/orders/:id{\\d+}/print.json", mayRead, async ({ var: { store }, req, json }) => {
  const order = orders.get(store, req.param("id"));
  return json({ url: await printOrder(store, order, store.language === "en" ? "Order" : "Заказ", false) });
});

orderDocumentRoutes.get("/orders/:id{\\d+}/widgets.json", mayRead, ({ var: { store }, req, json }) => {
  const { id, external_service } = orders.get(store, req.param("id"));
  const text = (en: string, ru: string) => (store.language === "en" ? en : ru);
  if (external_service) return json([]);
  const page = (name: string) => `http://${hostOf("widgets")}/${name}/${store.account.id}-${id}`;
  return json([
    { title: text("Where is the parcel?", "Где посылка?"), url: page("parcel"), height: 220, support_mobile_app: true },
    { title: text("Bonus points", "Бонусы"), url: page("points"), height: 900, support_mobile_app: true },
    { title: text("Calls", "Звонки"), url: page("calls"), height: 300, support_mobile_app: false },
  ]);
});

orderDocumentRoutes.get("/orders/:id{\\d+}/send_email.json", mayRead, ({ var: { store }, req, json }) => {
  const { client_id } = orders.get(store, req.param("id"));
  if (!clients.find(store, client_id)?.email) throw fieldErrors({ email: [refusals[store.language].empty] });
  return json({});
});

/** Makes the PDF and gives its URL. */
async function printOrder(store: Store, order: Order, title: string, isStamped: boolean) {
  const text = (en: string, ru: string) => (store.language === "en" ? en : ru);
  const { name, surname, middlename, phone, address_for_gis } = order.shipping_address;
  const money = (value: number) => `${value.toFixed(2)} ${order.currency_code}`;

  const file = await makePdf(paper, (document) => {
    document.addPage().font("bold").fontSize(18).text(`${title} № ${order.number}`).font("text").fontSize(10);
    document.text(order.created_at.slice(0, 10)).moveDown();
    document.text(`${text("Seller", "Продавец")}: ${store.account.title}, ${store.account.phone}`);
    document.text(`${text("Buyer", "Покупатель")}: ${[surname, name, middlename, phone].filter(Boolean).join(" ")}`);
    document.text(`${text("Address", "Адрес")}: ${address_for_gis}`).moveDown();
    drawTable(
      document,
      [30, 285, 60, 140],
      [
        ["№", text("Goods", "Товар"), text("Pieces", "Кол-во"), text("Sum", "Сумма")],
        ...order.order_lines.map((line, index) => [
          String(index + 1),
          line.title,
          String(line.quantity),
          money(line.total_price),
        ]),
      ],
    );
    document.moveDown().text(`${text("Delivery", "Доставка")}: ${money(order.delivery_price)}`);
    document.font("bold").text(`${text("Total", "Итого")}: ${money(order.total_price)}`);
    if (isStamped) {
      const y = Math.min(document.y + 60, document.page.height - 110);
      document.circle(420, y, 45).stroke("#3a5fc8");
      document.fillColor("#3a5fc8").text(store.account.title, 380, y - 7, { width: 80, align: "center" });
    }
  });
  return keepUpload(store.account.main_host, `order-${order.number}.pdf`, file);
}
