import { towns } from "../addresses/towns";
import { many, type Seeding } from "../base/collection";
import { valueMaker } from "./fieldValues";
import type { Order } from "./order";
import { codeOf } from "./orderLineSeeds";
import { lineOf } from "./orderLines";
import { chosenPoint, chosenShop, servicePoint, shops } from "./pickUpPoints";
import { products, variants } from "./products";
import { blankAddress, changeAddress } from "./shippingAddress";

/** Odd orders, for trying out the app. They are among the newest ones; the README lists them. */
const oddities: ((order: Order, seeding: Seeding) => void)[] = [
  // Every field is filled in with a long text.
  (order, { store, random, text }) => {
    Object.assign(order.shipping_address, {
      surname: "Константинопольская-Преображенская",
      name: "Александра-Виктория",
      middlename: "Вячеславовна",
      fields_values: valueMaker(store, [1])(random, 1),
    });
    order.fields_values = valueMaker(store, [3])(random, 1);
    order.comment = text(
      "Please ring the upper bell twice, the lower one belongs to the neighbours. If nobody opens within a minute I am in the garden: the gate is never locked, only the dog looks dangerous.",
      "Звоните в верхний звонок два раза, нижний соседский. Если за минуту никто не открыл, я в саду: калитка не заперта, собака только с виду страшная.",
    );
    order.manager_comment = text(
      "Knows the owner. Free delivery was promised.",
      "Знакомая хозяйки. Обещали бесплатную доставку.",
    );
    Object.assign(order, {
      delivery_from_hour: 18,
      delivery_from_minutes: 30,
      delivery_to_hour: 21,
      delivery_to_minutes: 0,
    });
  },
  // Two discounts, a payment method with a fee, a delivery price set by hand.
  (order, { text }) => {
    order.payment_gateway_id = 2;
    order.payment_title = text("Bank card online", "Картой на сайте");
    const percentage = { type_id: 1, discount: 10, description: text("Coupon SUMMER", "Купон SUMMER") };
    const sum = {
      type_id: 2,
      discount: 150,
      description: text("For the scratch on the box", "За царапину на коробке"),
    };
    order.discounts = [percentage, sum].map((one, index) => ({
      id: order.id * 1000 + index,
      amount: 0,
      percent: 0,
      ...one,
    }));
  },
  // A parcel locker, with an express tariff and a phone.
  (order, { store, text }) => {
    const town = towns.find((one) => one[store.language] === order.shipping_address.full_locality_name) ?? towns[0];
    const points = many(60, (id) => servicePoint(store, town, id));
    const locker = points.find(({ type, tariffs }) => type === "parcel_locker" && tariffs);
    if (!locker) return;
    order.delivery_info = chosenPoint(locker);
    Object.assign(order, { delivery_variant_id: 5, delivery_title: text("Parcel lockers", "Постаматы") });
    order.delivery_price = Number(order.delivery_info.price);
  },
  // Lines of every kind: all, some or no pieces with marking codes, a comment, fewer pieces reserved than ordered, a
  // fraction.
  (order, { store, text }) => {
    const line = (index: number, variant = variants.all(store)[index]) => {
      if (!variant) throw new Error("There are not enough goods");
      return lineOf(order.id * 1000 + index, products.get(store, variant.product_id), variant, 3);
    };
    const marked = [40, 41, 42].map((index) => ({ ...line(index), requires_marking: true }));
    for (const [index, one] of marked.entries()) one.marking_codes = many(3 - index * 2, (piece) => codeOf(one, piece));
    const byWeight = variants.all(store).find(({ product_id }) => products.get(store, product_id).unit === "kgm");
    order.order_lines = [
      ...marked,
      {
        ...line(50),
        comment: text("Without a logo, please, and with the handle on the left", "Без логотипа, шнур слева"),
      },
      { ...line(60), reserved_quantity: 1 },
      { ...line(70, byWeight), quantity: 1.375, reserved_quantity: 1.375 },
    ];
  },
  // A hundred lines.
  (order, { store }) => {
    order.order_lines = variants
      .all(store)
      .slice(0, 100)
      .map((variant, index) => lineOf(order.id * 1000 + index, products.get(store, variant.product_id), variant, 1));
  },
  // No line at all.
  (order) => {
    order.order_lines = [];
  },
  // The client was deleted.
  (order, { text }) => {
    order.client_id = null;
    order.comment = text("The buyer's record was deleted", "Карточка покупателя удалена");
  },
  // No recipient.
  (order) => {
    Object.assign(order.shipping_address, { phone: "", name: "", surname: "", middlename: "" });
  },
  // Pick-up from the shop: no address is needed.
  (order, { store, text }) => {
    const { name, surname, phone } = order.shipping_address;
    order.shipping_address = { ...blankAddress(), name, surname, phone, no_delivery: true };
    const [shop] = shops(store);
    if (shop) order.delivery_info = chosenShop(shop);
    Object.assign(order, { delivery_variant_id: 2, delivery_title: text("Pick-up", "Самовывоз"), delivery_price: 0 });
  },
  // The address service doesn't know the place.
  (order, { text }) => {
    changeAddress(order.shipping_address, {
      full_locality_name: text("The lighthouse behind the cape", "Маяк за мысом"),
      address: text("Ring the ship's bell", "Позвонить в рынду"),
      street: "",
      house: "",
      flat: "",
      kladr_json: null,
    });
  },
  // Status, payment method and delivery method were deleted from the store's lists.
  (order, { text }) => {
    order.custom_status = { permalink: "a-status-that-was-deleted" };
    Object.assign(order, { payment_gateway_id: 99, payment_title: text("Cheque", "Чек") });
    Object.assign(order, { delivery_variant_id: 99, delivery_title: text("Carrier pigeon", "Голубиная почта") });
    order.delivery_info = null;
  },
  // The currency is unknown.
  (order) => {
    order.currency_code = "PTS";
  },
  // Parts of the record are missing.
  (order) => {
    order.missing = ["shipping_address", "delivery_info", "order_lines", "discounts", "fields_values", "order_changes"];
  },
  // A gift: nothing to pay.
  (order, { text }) => {
    order.discounts = [
      {
        id: order.id * 1000,
        type_id: 1,
        discount: 100,
        amount: 0,
        percent: 0,
        description: text("A present", "Подарок"),
      },
    ];
    Object.assign(order, { delivery_price: 0, financial_status: "paid" });
  },
];

/** Every third of the newest orders is odd, until each oddity has had its turn. */
export const isOdd = (fromLast: number) => fromLast % 3 === 2 && fromLast < oddities.length * 3;

export const makeOdd = (seeding: Seeding, order: Order, fromLast: number) =>
  oddities[Math.floor(fromLast / 3)]?.(order, seeding);
