import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { createRef } from "react";
import { TYPE_PERCENT, TYPE_UNIT } from "@/data/orders/discountTypes";
import type { Discount } from "@/data/orders/order";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { DiscountEditor } from "./DiscountEditor";

test.each([
  [TYPE_PERCENT, "100", true],
  [TYPE_PERCENT, "100,5", false],
  [TYPE_UNIT, "150", true],
])("a discount of type %i and %s: taken %p", async (type_id, discount, isTaken) => {
  const editor = createRef<SheetHandle<Discount | null>>();
  const onChange = jest.fn();
  render(
    <OverlayHost>
      <DiscountEditor ref={editor} onChange={onChange} />
    </OverlayHost>,
  );
  act(() => editor.current?.show({ type_id, discount: 5 }));
  fireEvent.changeText(screen.getByDisplayValue("5"), discount);
  fireEvent.press(screen.getByLabelText("Save"));
  await waitFor(() =>
    expect([onChange.mock.calls.length === 1, !screen.queryByText("No more than 100%")]).toEqual([isTaken, isTaken]),
  );
});
