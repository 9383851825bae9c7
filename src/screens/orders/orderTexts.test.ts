import type { Order } from "@/data/orders/order";
import { deliveryTime, totalOf } from "./orderTexts";

const thisYear = new Date().getFullYear();

test.each([
  [{ delivery_date: `${thisYear}-03-05` }, "05.03"],
  [{ delivery_date: `${thisYear}-03-05`, delivery_from_hour: 0, delivery_to_hour: 0 }, "05.03"],
  [
    { delivery_date: `${thisYear}-03-05`, delivery_from_hour: 10, delivery_to_hour: 12, delivery_to_minutes: 30 },
    "05.03, from 10:00 until 12:30",
  ],
  [{ delivery_from_hour: 9, delivery_to_hour: null }, "from 09:00"],
  [{ delivery_from_hour: 0, delivery_to_hour: null }, undefined],
])("the delivery time of %j is shown as %s", (order, text) => expect(deliveryTime(order)).toBe(text));

test.each([
  ["1234.5", "RUB", "1235 ₽"],
  [99, "XYZ", "99 ?"],
])("a total of %s %s reads %s", (total_price, currency_code, text) =>
  expect(totalOf({ total_price, currency_code } as Order)).toBe(text),
);
