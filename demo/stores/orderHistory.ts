import { hash } from "../base/random";
import { state } from "../base/state";
import type { Store } from "../base/store";
import { customStatuses, deliveryVariants, paymentGateways, staffOf } from "./dictionaries";
import { fields } from "./fields";
import type { FieldValue, Order, OrderChange, OrderLine } from "./order";

/** The changes of an order, the oldest first. */
export const historyOf = (store: Store, order: Order) => order.order_changes ?? formerSteps(store, order);

/** Adds entries to an order's history. */
export function note(store: Store, order: Order, texts: string[], who?: string) {
  const history = [...historyOf(store, order)];
  for (const text of texts) {
    const full_description = who ? `${who}: ${text}` : text;
    history.push({ id: history.length + 1, created_at: new Date().toISOString(), full_description });
  }
  order.order_changes = history;
}

/** A made-up history that leads to the order's present status. */
function formerSteps(store: Store, order: Order): OrderChange[] {
  const text = textIn(store);
  const { id, external_service, custom_status, financial_status, responsible_user_id } = order;
  const staff = staffOf(store);
  const manager = state.users[responsible_user_id ?? ""]?.name ?? staff[id % staff.length]?.name ?? "";
  const channel = external_service === "ozon" ? "Ozon" : "Wildberries";
  const steps: [hours: number, description: string][] = [
    [
      0,
      external_service
        ? text(`Came from ${channel}`, `Поступил из ${channel}`)
        : text("Placed on the site", "Оформлен на сайте"),
    ],
  ];
  if (financial_status === "paid" && !external_service) steps.push([0.1, text("Paid", "Оплачен")]);
  let former = "new";
  for (const [hours, permalink] of wayTo(custom_status.permalink)) {
    const change = statusChange(store, former, permalink);
    // The times vary from order to order.
    const delay = (hash(`${id} ${permalink}`) % 90) / 60;
    steps.push([hours + delay, external_service ? change : `${manager}: ${change}`]);
    former = permalink;
  }

  const start = Date.parse(order.created_at);
  const age = Date.now() - start;
  // Young orders went through their steps faster: none may lie in the future.
  const pace = Math.min(1, age / ((steps.at(-1)?.[0] || 1) * hour * 1.1));
  return steps.map(([hours, full_description], index) => ({
    id: index + 1,
    created_at: new Date(start + hours * hour * pace).toISOString(),
    full_description,
  }));
}

const hour = 3_600_000;

const usualWay: [hours: number, permalink: string][] = [
  [2, "accepted"],
  [26, "packed"],
  [31, "dispatched"],
  [120, "delivered"],
];

/** Cancelled and returned orders leave the usual way after "accepted". */
function wayTo(permalink: string): [hours: number, permalink: string][] {
  if (permalink === "new") return [];
  const place = usualWay.findIndex(([, step]) => step === permalink);
  return place < 0 ? [...usualWay.slice(0, 1), [40, permalink]] : usualWay.slice(0, place + 1);
}

/** Describes a change of an order: a text for each difference. */
export function differencesOf(store: Store, before: Order, after: Order): string[] {
  const text = textIn(store);
  const titleIn = (list: typeof deliveryVariants | typeof paymentGateways, id: number | null) =>
    list.find(store, id)?.title ?? text("none", "нет");
  const texts: string[] = [];
  const compare = (name: string, was: unknown, is: unknown) => {
    if (String(was ?? "") !== String(is ?? ""))
      texts.push(is ? `${name}: ${is}` : `${name}: ${text("emptied", "очищено")}`);
  };

  if (before.custom_status.permalink !== after.custom_status.permalink) {
    texts.push(statusChange(store, before.custom_status.permalink, after.custom_status.permalink));
  }
  if (before.financial_status !== after.financial_status) {
    texts.push(
      after.financial_status === "paid" ? text("paid", "оплачен") : text("not paid any more", "оплата отменена"),
    );
  }
  texts.push(...lineChanges(store, before.order_lines, after.order_lines));
  compare(text("discount", "скидка"), reductionOf(before), reductionOf(after));
  compare(
    text("payment", "оплата"),
    titleIn(paymentGateways, before.payment_gateway_id),
    titleIn(paymentGateways, after.payment_gateway_id),
  );
  compare(
    text("delivery", "доставка"),
    titleIn(deliveryVariants, before.delivery_variant_id),
    titleIn(deliveryVariants, after.delivery_variant_id),
  );
  compare(text("pick-up point", "пункт выдачи"), placeOf(before), placeOf(after));
  compare(text("price of delivery", "цена доставки"), before.delivery_price, after.delivery_price);
  compare(text("day of delivery", "день доставки"), before.delivery_date, after.delivery_date);
  compare(text("time of delivery", "время доставки"), timeOf(before), timeOf(after));
  compare(text("recipient", "получатель"), recipientOf(before), recipientOf(after));
  compare(text("address", "адрес"), before.shipping_address.address_for_gis, after.shipping_address.address_for_gis);
  compare(text("comment", "комментарий"), before.comment, after.comment);
  compare(text("note of the staff", "заметка менеджера"), before.manager_comment, after.manager_comment);
  compare(
    text("responsible", "ответственный"),
    state.users[before.responsible_user_id ?? ""]?.name,
    state.users[after.responsible_user_id ?? ""]?.name,
  );
  const valuesOf = ({ fields_values, shipping_address }: Order) => [
    ...fields_values,
    ...shipping_address.fields_values,
  ];
  for (const { field_id, value } of valuesOf(after)) {
    const was = valuesOf(before).find((one: FieldValue) => one.field_id === field_id)?.value;
    compare(fields.find(store, field_id)?.office_title ?? "", was, value);
  }
  return texts;
}

export function statusChange(store: Store, before: string, after: string) {
  const titleOf = (permalink: string) => customStatuses.find(store, permalink)?.title ?? permalink;
  return textIn(store)(
    `status from “${titleOf(before)}” to “${titleOf(after)}”`,
    `статус с «${titleOf(before)}» на «${titleOf(after)}»`,
  );
}

function lineChanges(store: Store, before: OrderLine[], after: OrderLine[]): string[] {
  const text = textIn(store);
  const removed = before.filter(({ id }) => !after.some((line) => line.id === id));
  return [
    ...removed.map(({ title }) => text(`removed ${title}`, `удалено: ${title}`)),
    ...after.flatMap(({ id, title, quantity, sale_price }) => {
      const former = before.find((line) => line.id === id);
      if (!former) return text(`added ${title} × ${quantity}`, `добавлено: ${title} × ${quantity}`);
      return [
        former.quantity === quantity ? [] : `${title} × ${quantity}`,
        former.sale_price === sale_price
          ? []
          : text(`price of ${title}: ${sale_price}`, `цена ${title}: ${sale_price}`),
      ].flat();
    }),
  ];
}

const textIn =
  ({ language }: Store) =>
  (english: string, russian: string) =>
    language === "en" ? english : russian;

const reductionOf = ({ discounts }: Order) =>
  discounts.map(({ type_id, discount }) => (type_id === 1 ? `${discount} %` : discount)).join(" + ");

const placeOf = ({ delivery_info }: Order) => (delivery_info?.outlet as { title?: string } | undefined)?.title;

const recipientOf = ({ shipping_address: { surname, name, middlename, phone } }: Order) =>
  [surname, name, middlename, phone].filter(Boolean).join(" ");

function timeOf(order: Order) {
  const written = (hours: number | null, minutes: number | null) =>
    hours === null ? "" : `${hours}:${String(minutes ?? 0).padStart(2, "0")}`;
  const from = written(order.delivery_from_hour, order.delivery_from_minutes);
  const to = written(order.delivery_to_hour, order.delivery_to_minutes);
  return from || to ? `${from}–${to}` : "";
}
