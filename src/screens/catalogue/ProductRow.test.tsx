import { configureStore } from "@reduxjs/toolkit";
import { render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { Provider } from "react-redux";
import { units } from "@/core/dictionaries";
import { colors } from "@/theme/palettes";
import { ProductRow, type ProductRowProps } from "./ProductRow";

const show = (props: ProductRowProps) =>
  render(
    <Provider store={configureStore({ reducer: { units } })}>
      <ProductRow title="Cup" symbol="₽" {...props} />
    </Provider>,
  );
const colorOf = (text: RegExp) => StyleSheet.flatten(screen.getByText(text).props.style).color;

test("an empty stock is red, an unlimited one isn't", () => {
  show({ quantity: 0, price: 100 });
  expect(colorOf(/^In stock: 0/)).toBe(colors.danger);
  screen.unmount();

  show({ quantity: null });
  expect(colorOf(/^In stock: ∞/)).toBe(colors.secondaryText);
  expect(screen.getByText(" - ₽")).toBeTruthy();
  screen.unmount();

  show({ cardType: "bundle", quantityInProduct: 3, withQuantity: false });
  expect(screen.queryByText(/In stock/)).toBeNull();
  expect(screen.getByText(/^In Bundle: 3/)).toBeTruthy();
});
