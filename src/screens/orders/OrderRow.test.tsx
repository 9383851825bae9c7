import { configureStore } from "@reduxjs/toolkit";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { customStatuses, salesChannels } from "@/core/dictionaries";
import type { Order } from "@/data/orders/order";
import { OrderRow } from "./OrderRow";

const order = {
  id: 7,
  number: 1007,
  created_at: "2024-05-06T10:20:00.000Z",
  custom_status: { permalink: "new" },
  financial_status: "pending",
  total_price: "1234.5",
  currency_code: "RUB",
  shipping_address: { surname: "Ivanova", name: "Anna", middlename: null },
} as unknown as Order;

test("a row opens its order, and its delete button does only that", () => {
  const onPress = jest.fn();
  const onDelete = jest.fn();
  render(
    <Provider store={configureStore({ reducer: { customStatuses, salesChannels } })}>
      <OrderRow item={order} onPress={onPress} onDelete={onDelete} />
    </Provider>,
  );
  expect(screen.getByText("1235 ₽")).toBeTruthy();
  expect(screen.getByText("Ivanova Anna")).toBeTruthy();
  expect(screen.queryByText("Paid")).toBeNull();

  fireEvent.press(screen.getByRole("button", { name: "Delete №1007" }));
  expect(onDelete).toHaveBeenCalledWith(order);
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText("№1007"));
  expect(onPress).toHaveBeenCalledWith(order);
});
