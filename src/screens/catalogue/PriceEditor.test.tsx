import { act, fireEvent, render, screen, userEvent, waitFor } from "@testing-library/react-native";
import { createRef } from "react";
import { Keyboard } from "react-native";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { PriceEditor } from "./PriceEditor";
import { QuantityEditor } from "./QuantityEditor";

type Handle = SheetHandle<object>;

test("a refused price stays in its sheet with the error, and can be sent again, also after it was changed back", async () => {
  const sheet = createRef<Handle>();
  const refusal = { response: { status: 422, data: { price: ["Too much"] } } };
  const onChange = jest.fn().mockRejectedValueOnce(refusal).mockRejectedValueOnce(refusal);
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

  // The server may have stored the other price.
  await screen.findByText("Too much");
  fireEvent.changeText(field(), "10.5");
  fireEvent.press(screen.getByLabelText("Save"));
  await waitFor(() => expect(onChange.mock.lastCall?.[0]).toMatchObject({ sale_price: 10.5 }));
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

test.each([
  ["an unlimited stock that was only looked at stays unlimited", null, undefined, []],
  ["a quantity that was only looked at may have been changed by a colleague", "2.0", undefined, []],
  ["a stock that is cleared becomes unlimited", "2.0", "", [[{ quantity: null, variantId: 7, id: undefined }]]],
])("%s", async (_, quantity, typed, reported) => {
  const sheet = createRef<Handle>();
  const onChange = jest.fn();
  const onToggle = jest.fn();
  render(
    <OverlayHost>
      <QuantityEditor ref={sheet} onChange={onChange} emptyText="∞" toggleSwipeableLayout={onToggle} />
    </OverlayHost>,
  );
  act(() => sheet.current?.show({ quantity, variantId: 7 }));
  if (typed !== undefined) fireEvent.changeText(screen.getByDisplayValue(/\d/), typed);
  fireEvent.press(screen.getByLabelText("Save"));
  // It has opened and closed.
  await waitFor(() => expect(onToggle).toHaveBeenCalledTimes(2));
  expect(onChange.mock.calls).toEqual(reported);
});
