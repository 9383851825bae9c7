import { act, fireEvent, render, screen, userEvent, waitFor } from "@testing-library/react-native";
import { createRef } from "react";
import { Keyboard } from "react-native";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { PriceEditor } from "./PriceEditor";
import { QuantityEditor } from "./QuantityEditor";

type Handle = SheetHandle<object>;

test("a refused price stays in its sheet with the error, and can be sent again", async () => {
  const sheet = createRef<Handle>();
  const onChange = jest.fn().mockRejectedValueOnce({ response: { status: 422, data: { price: ["Too much"] } } });
  render(
    <OverlayHost>
      <PriceEditor ref={sheet} onChange={onChange} />
    </OverlayHost>,
  );
  act(() => sheet.current?.show({ sale_price: "10.5", quantity: "2,5", variant_id: 7, id: 3, title: "Old price" }));
  const field = () => screen.getByDisplayValue(/\d/);
  expect(field().props).toMatchObject({ value: "10.5", accessibilityLabel: "Old price" });

  fireEvent.changeText(field(), "1 500");
  fireEvent.press(screen.getByLabelText("Save"));
  await screen.findByText("Too much");
  expect(field().props.value).toBe("1500");

  fireEvent.press(screen.getByLabelText("Save"));
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(2));
  expect(onChange).toHaveBeenLastCalledWith({ sale_price: 1500, quantity: 2.5, variant_id: 7, id: 3 });
});

test("during its save a price takes neither presses nor further typing, which would be lost", async () => {
  const hideKeyboard = jest.spyOn(Keyboard, "dismiss");
  const sheet = createRef<Handle>();
  render(
    <OverlayHost>
      <PriceEditor ref={sheet} onChange={() => new Promise(() => {})} />
    </OverlayHost>,
  );
  act(() => sheet.current?.show({ sale_price: "10" }));
  const type = (text: string) => userEvent.type(screen.getByDisplayValue(/\d/), text);
  await type("5");
  hideKeyboard.mockClear();
  fireEvent.press(screen.getByLabelText("Save"));
  await waitFor(() => expect(hideKeyboard).toHaveBeenCalled());
  await type("0");
  screen.getByDisplayValue("105");
});

test("saving an unlimited stock without typing keeps it unlimited", async () => {
  const sheet = createRef<Handle>();
  const onChange = jest.fn();
  render(
    <OverlayHost>
      <QuantityEditor ref={sheet} onChange={onChange} emptyText="∞" />
    </OverlayHost>,
  );
  act(() => sheet.current?.show({ quantity: null, variantId: 7 }));
  fireEvent.press(screen.getByLabelText("Save"));
  await waitFor(() => expect(onChange).toHaveBeenCalledWith({ quantity: null, variantId: 7, id: undefined }));
});
