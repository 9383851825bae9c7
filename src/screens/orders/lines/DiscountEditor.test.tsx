import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { createRef } from "react";
import { TYPE_PERCENT, TYPE_UNIT } from "@/data/orders/discountTypes";
import type { Discount } from "@/data/orders/order";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { DiscountEditor } from "./DiscountEditor";

function open(discount: Discount) {
  const editor = createRef<SheetHandle<Discount | null>>();
  const onChange = jest.fn();
  render(
    <OverlayHost>
      <DiscountEditor ref={editor} onChange={onChange} />
    </OverlayHost>,
  );
  act(() => editor.current?.show(discount));
  return onChange;
}

test.each([
  [TYPE_PERCENT, "12,5", 12.5],
  [TYPE_PERCENT, "100,5", "No more than 100%"],
  [TYPE_UNIT, "150", 150],
  [TYPE_UNIT, "-5", "Enter a number from 0"],
  [TYPE_UNIT, "", "Required field"],
])("a discount of type %i and %s: %p", async (type_id, discount, outcome) => {
  const onChange = open({ type_id, discount: 5 });
  fireEvent.changeText(screen.getByDisplayValue("5"), discount);
  fireEvent.press(screen.getByLabelText("Save"));
  await waitFor(() =>
    typeof outcome === "number"
      ? expect(onChange).toHaveBeenCalledWith(expect.objectContaining({ discount: outcome }), false)
      : expect(screen.getByText(outcome)).toBeTruthy(),
  );
  expect(onChange).toHaveBeenCalledTimes(typeof outcome === "number" ? 1 : 0);
});

test.each([
  ["Regular", "For regulars", { description: "For regulars" }],
  ["10.0", "12", { type_id: TYPE_PERCENT, discount: 12 }],
])("of a stored discount only the changes are handed over: %s to %s", async (before, after, changes) => {
  const onChange = open({ id: 4, type_id: TYPE_PERCENT, discount: "10.0", percent: "10.0", description: "Regular" });
  fireEvent.changeText(screen.getByDisplayValue(before), after);
  fireEvent.press(screen.getByLabelText("Save"));
  await waitFor(() => expect(onChange).toHaveBeenCalledWith({ id: 4, ...changes }, false));
});
