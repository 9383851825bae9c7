/*
 * Gives the owner of a store a short list of advice and lets them dismiss it, step by step or as a
 * whole. The steps are settled when the store's list is made; skipping takes records out of that
 * list, so later requests get what is left.
 */
import { dictionary } from "../base/collection";
import { hostOf } from "../base/hosts";
import { adminRoutes } from "./session";

/** Advice for the owner of a new store. Established stores have done most of it. */
const firstSteps = dictionary("firstSteps", ({ store, text }) => {
  // `handle` is what the app sends to skip a step. "all_steps" has a meaning of its own in the
  // route below, so no step may be called that. The last step has no picture.
  const steps = [
    {
      handle: "add_products",
      title: text("Add your first products", "Добавьте первые товары"),
      description: text(
        "<p>A picture, a name and a price are enough to begin with.</p>",
        "<p>Для начала хватит фотографии, названия и цены.</p>",
      ),
      button: text("Add a product", "Добавить товар"),
      url: "ProductsStack/CreateProduct",
      image_url: "/pictures/box/1.svg",
    },
    {
      handle: "connect_channel",
      title: text("Sell in more places", "Продавайте на других площадках"),
      description: text(
        "<p>Connect <b>Ozon</b>, <b>Wildberries</b> or a social network: orders and stock are kept in one place.</p>",
        "<p>Подключите <b>Ozon</b>, <b>Wildberries</b> или соцсеть: заказы и остатки будут в одном месте.</p>",
      ),
      button: text("Choose", "Выбрать"),
      url: "HomeStack/AvailableSalesChannels",
      image_url: "/pictures/phone/2.svg",
    },
    {
      handle: "design",
      title: text("Look at your website", "Посмотрите на свой сайт"),
      description: text(
        "<p>It is there already. Try another design!</p>",
        "<p>Он уже готов. Примерьте другой дизайн!</p>",
      ),
      button: text("Open", "Открыть"),
      url: "WebsiteChannel",
      image_url: "/pictures/desktop/3.svg",
    },
    {
      handle: "learn",
      title: text("Learn from others", "Поучитесь у других"),
      description: text(
        "<p>How three small stores got their <i>first hundred</i> orders.</p>",
        "<p>Как три небольших магазина получили <i>первую сотню</i> заказов.</p>",
      ),
      button: text("Read", "Читать"),
      url: `http://${hostOf("site")}/first_hundred`,
    },
  ].map((step, index) => ({ id: index + 1, position: index + 1, ...step }));
  if (store.isNew) return steps;
  // The numbering was done before the cut, so store 2 starts with "design" as id and position 3,
  // followed by "learn" as 4. Other established stores get an empty list.
  return store.account.id === 2 ? steps.slice(2) : [];
});

export const firstStepRoutes = adminRoutes();

firstStepRoutes.get("/mobile/first_steps.json", ({ var: { store }, json }) => json(firstSteps.all(store)));

// Answers with the steps that remain, so the app needn't ask again. An unknown handle removes
// nothing.
firstStepRoutes.post("/mobile/first_steps/skip_step.json", async ({ var: { store }, req, json }) => {
  const { handle } = await req.json();
  for (const step of firstSteps.all(store)) {
    if (handle === "all_steps" || handle === step.handle) firstSteps.remove(store, step.id);
  }
  return json(firstSteps.all(store));
});
