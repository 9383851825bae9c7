import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { createRef } from "react";
import { Provider } from "react-redux";
import { getUnits, units } from "@/core/dictionaries";
import { accounts } from "@/core/session/accounts";
import type { Product } from "@/data/catalogue/product";
import type { Order } from "@/data/orders/order";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { alert } from "@/platform/alert";
import { openDemoStore } from "../../../../scripts/demoStore";
import { type EditedLine, LineEditor } from "./LineEditor";

jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));

const product = { id: 2, title: "Mug", unit: "pce", variants: [{ id: 7 }] } as Product;
const line = { id: 1, product_id: 2, variant_id: 7, title: "Mug", sale_price: "10.5", quantity: 3 };

function open(
  data: EditedLine,
  {
    products = [product],
    removed = false,
    store = openDemoStore({ accounts, units }),
    currentOrder = undefined as (() => Promise<Order>) | undefined,
  } = {},
) {
  const editor = createRef<SheetHandle<EditedLine>>();
  const onChange = jest.fn();
  render(
    <Provider store={store}>
      <OverlayHost>
        <LineEditor
          ref={editor}
          products={products}
          isRemoved={() => removed}
          currentOrder={currentOrder}
          onChange={onChange}
        />
      </OverlayHost>
    </Provider>,
  );
  act(() => editor.current?.show(data));
  return onChange;
}

const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const codes = () => screen.queryAllByLabelText(/^Marking code \d+$/);

test("each whole piece has a code, and only the codes in sight are sent", async () => {
  const onChange = open({ line: { ...line, requires_marking: true, marking_codes: ["a", "b", "c"] } });
  expect(codes().map((input) => input.props.value)).toEqual(["a", "b", "c"]);
  fireEvent.changeText(screen.getByDisplayValue("3"), "2,5");
  expect(codes()).toHaveLength(0);
  fireEvent.changeText(screen.getByDisplayValue("2.5"), "2");
  expect(codes()).toHaveLength(2);
  press("Save");
  await waitFor(() => expect(onChange).toHaveBeenCalled());
  expect(onChange).toHaveBeenCalledWith(
    expect.objectContaining({ id: 1, variant_id: 7, sale_price: 10.5, quantity: 2, marking_codes: ["a", "b"] }),
    false,
    { quantity: 2, marking_codes: ["a", "b"] },
  );
});

test("a code that a colleague scanned meanwhile stays", async () => {
  const marked = { ...line, requires_marking: true, marking_codes: ["a"] };
  const currentOrder = async () => ({ order_lines: [{ ...marked, marking_codes: ["a", "theirs"] }] }) as Order;
  const onChange = open({ line: marked }, { currentOrder });
  fireEvent.changeText(screen.getByLabelText("Marking code 2"), "mine");
  press("Save");
  await waitFor(() => expect(onChange.mock.lastCall?.[2]).toEqual({ marking_codes: ["a", "mine", "theirs"] }));
});

test("a code that is corrected after a failed save replaces the first one, which the server may have stored", async () => {
  const marked = { ...line, requires_marking: true, marking_codes: ["a"] };
  const currentOrder = async () => ({ order_lines: [{ ...marked, marking_codes: ["a", "wrong"] }] }) as Order;
  const onChange = open({ line: marked }, { currentOrder });
  onChange.mockRejectedValueOnce({ isInDoubt: true });
  fireEvent.changeText(screen.getByLabelText("Marking code 2"), "wrong");
  press("Save");
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));
  await waitFor(() => {
    fireEvent.changeText(screen.getByLabelText("Marking code 2"), "right");
    screen.getByDisplayValue("right");
  });
  press("Save");
  await waitFor(() => expect(onChange.mock.lastCall?.[2]).toEqual({ marking_codes: ["a", "right"] }));
});

test("a quantity that is changed back after a failed save is sent: the server may have stored the other one", async () => {
  const onChange = open({ line });
  onChange.mockRejectedValueOnce({ isInDoubt: true });
  fireEvent.changeText(screen.getByDisplayValue("3"), "5");
  press("Save");
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(1));
  await waitFor(() => {
    fireEvent.changeText(screen.getByDisplayValue("5"), "3");
    screen.getByDisplayValue("3");
  });
  press("Save");
  await waitFor(() => expect(onChange.mock.lastCall?.[2]).toEqual({ quantity: 3 }));
});

test("a product that is picked again is offered at its present price, which counts as changed", async () => {
  const onChange = open({ line, price: "12" });
  press("Save");
  await waitFor(() => expect(onChange.mock.lastCall?.[2]).toEqual({ sale_price: 12 }));
});

test.each([
  ["not loaded", "kgm", 1.3754],
  ["loaded", "kgm", 1.375],
  ["not loaded", null, 1],
])("with units %s, 1.3754 of a product in %s are sent as %d", async (state, unit, sent) => {
  const store = openDemoStore({ accounts, units });
  if (state === "loaded") await store.dispatch(getUnits());
  const onChange = open({ line }, { products: [{ ...product, unit: unit ?? "" }], store });
  fireEvent.changeText(screen.getByDisplayValue("3"), "1.3754");
  press("Save");
  await waitFor(() => expect(onChange.mock.lastCall?.[0]).toMatchObject({ quantity: sent }));
});

test("a line without a price is not saved, but can be deleted", async () => {
  const onChange = open({ line });
  fireEvent.changeText(screen.getByDisplayValue("10.5"), "");
  press("Save");
  await waitFor(() => expect(screen.getByText("Required field")).toBeTruthy());
  expect(onChange).not.toHaveBeenCalled();
  press("Delete");
  await waitFor(() => expect(onChange).toHaveBeenCalledWith(expect.objectContaining({ id: 1 }), true, undefined));
});

test("a product that isn't loaded is not a removed one; a line of a removed one can still be deleted", async () => {
  open({ line }, { products: [] });
  expect(screen.getByLabelText("Save")).toBeTruthy();
  screen.unmount();

  const onChange = open({ line }, { products: [], removed: true });
  expect(screen.getByText("This product or variant has been removed.")).toBeTruthy();
  expect(screen.queryByLabelText("Save")).toBeNull();
  press("Delete");
  await waitFor(() => expect(onChange).toHaveBeenCalledWith(expect.objectContaining({ id: 1 }), true, undefined));
});

test("going to the product asks before typing is lost", () => {
  open({ line });
  fireEvent.changeText(screen.getByDisplayValue("3"), "4");
  press("Go to product");
  expect(alert).toHaveBeenCalledWith("Leave without saving?", undefined, expect.anything());
  expect(screen.getByDisplayValue("4")).toBeTruthy();
});
