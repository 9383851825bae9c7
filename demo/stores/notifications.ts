/*
 * Serves a store's notices over three routes: a paged list, one that marks a single notice as read
 * and one that marks them all. The notices are made up from a few samples and held in a
 * collection; being read is nothing more than the archived flag, which both patch routes set.
 * Alerts live in a dictionary of their own and are put on top of the first page of the list.
 */
import { dictionary, many, records } from "../base/collection";
import { pageOf } from "../base/paging";
import { daysAgo } from "../base/random";
import { adminRoutes } from "./session";

interface Notice {
  id: number;
  type: "success" | "info" | "warning" | "error" | "news";
  title: string | null;
  /** HTML */
  text: string;
  archived: boolean;
  actions: { title: string; mobile_path: string; iosVisible: boolean }[];
  created_at: string;
}

/**
 * A sample may preset other fields too, but id, archived and created_at are overwritten when the
 * notice is built.
 */
type Sample = Pick<Notice, "type" | "title" | "text"> & Partial<Notice>;

const notices = records<Notice>("notifications", ({ random, text }) => {
  // The tuple type promises at least one sample, so samples[0] can serve as the fallback below.
  // The samples call action, which is declared further down, so this callback must not run before
  // the module has loaded.
  const samples: [Sample, ...Sample[]] = [
    {
      type: "success",
      title: text("Import finished", "Импорт завершён"),
      text: text(
        '<p><b>214 products</b> were updated.</p><p>See them in <a href="tarvelo://ProductsStack/Products">your catalogue</a>.</p>',
        '<p>Обновлено <b>214 товаров</b>.</p><p>Посмотрите их в <a href="tarvelo://ProductsStack/Products">каталоге</a>.</p>',
      ),
    },
    {
      type: "warning",
      title: text("Stock is running out", "Товары заканчиваются"),
      text: text("Some products will be sold out within a week.", "Некоторые товары закончатся в течение недели."),
      actions: [action(text("Open the analytics", "Открыть аналитику"), "tarvelo://AnalyticsStack/AnalyticsTab")],
    },
    {
      type: "info",
      title: text("New in the app", "Новое в приложении"),
      text: text("Supplies can now be put together on the phone.", "Поставки теперь можно собирать с телефона."),
    },
    {
      type: "error",
      title: text("Prices were not sent to Ozon", "Цены не отправлены в Ozon"),
      text: text("The access key is out of date. Please renew it.", "Ключ доступа устарел. Обновите его."),
      actions: [action(text("Renew the key", "Обновить ключ"), "/admin2/sales_channels/1")],
    },
    {
      type: "info",
      title: null,
      text: text(
        'Read how other stores get ready for the season: <a href="https://outside.localhost/season">ten tips</a>.',
        'Как другие магазины готовятся к сезону: <a href="https://outside.localhost/season">десять советов</a>.',
      ),
    },
    {
      type: "success",
      title: text("An order from a regular buyer", "Заказ от постоянного покупателя"),
      text: text("It is the tenth one: how about a present?", "Это уже десятый: может быть, добавить подарок?"),
      actions: [action(text("Open the order", "Открыть заказ"), "tarvelo://OrdersStack/Order/120")],
    },
    {
      // A type that the app doesn't know.
      type: "news",
      title: text(
        "Changes to the rules for selling goods that require marking, and what your store has to do until spring",
        "Изменения в правилах продажи товаров, подлежащих обязательной маркировке: что нужно сделать магазину до весны",
      ),
      text: text(
        "<p>From the first of March every piece needs a code of its own.</p><ul><li>Order the codes</li><li>Print the labels</li><li>Scan them when you pack</li></ul>",
        "<p>С первого марта у каждого экземпляра должен быть свой код.</p><ul><li>Закажите коды</li><li>Напечатайте этикетки</li><li>Сканируйте их при сборке</li></ul>",
      ),
    },
  ];
  const count = 90;
  // Higher ids are newer, and the samples take turns: for id 80, count - id is 10, which picks
  // sample 10 % 7 = 3 (the prices error) and a date 4 days back. Ids up to 86 are archived from
  // the start, the last four only by chance. The empty actions stand before the sample so that its
  // own actions win.
  return many(count, (id) => ({
    actions: [],
    ...(samples[(count - id) % samples.length] ?? samples[0]),
    id,
    archived: id <= count - 4 || random.chance(0.2),
    created_at: daysAgo((count - id) * 0.4),
  }));
});

const action = (title: string, mobile_path: string) => ({ title, mobile_path, iosVisible: true });

/** Urgent notices have no id, and stay until their cause is gone. */
const alerts = dictionary<Omit<Notice, "id" | "archived">>(
  "alerts",
  ({ store, text }) =>
    store.isNew
      ? []
      : [
          {
            type: "error",
            title: text("The plan ends in three days", "Тариф заканчивается через три дня"),
            text: text(
              "After that the store will be closed for buyers.",
              "После этого магазин закроется для покупателей.",
            ),
            actions: [action(text("Extend", "Продлить"), "/admin2/billing")],
            created_at: daysAgo(0),
          },
        ],
  "title",
);

export const notifications = adminRoutes();

notifications.get("/mobile/notifications.json", (context) => {
  const { store } = context.var;
  // Ids rise with time, so the reversed list starts with the newest. reverse() works in place and
  // counts on all() handing out a new array each time.
  const page = pageOf(context, notices.all(store).reverse());
  // Alerts are added after paging, so they make the first page longer without shifting the later
  // ones. A request without a page counts as page 1.
  return context.json(Number(context.req.query("page") ?? 1) === 1 ? [...alerts.all(store), ...page] : page);
});

notifications.patch("/mobile/notifications/:id{\\d+}/read.json", ({ var: { store }, req, json }) =>
  json(notices.update(store, req.param("id"), { archived: true })),
);

notifications.patch("/mobile/notifications/read_all.json", ({ var: { store }, json }) => {
  // The flag is written straight to the objects from all(), which lasts only as long as these are
  // the stored records and not copies.
  for (const notice of notices.all(store)) notice.archived = true;
  return json({});
});
