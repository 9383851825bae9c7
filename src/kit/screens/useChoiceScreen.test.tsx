/*
 * Presses a select field inside an open sheet and follows the choice to its end. The field finds
 * the sheet's context, so its choice screen is drawn in the same overlay host and not as a route.
 * The test reads the result from accessibility labels and roles.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef, useState } from "react";
import { OverlayHost } from "../overlays/OverlayHost";
import { type InSheet, type SheetHandle, withAnimation } from "../sheets/withAnimation";
import { SelectRow } from "../uiKitIndex";

const users = [
  { id: 1, name: "Vera" },
  { id: 2, name: "Tom" },
];

/**
 * Holds the chosen id itself, so the label can change to Tom only if `onChange` got the pressed
 * user.
 */
function Field(_: InSheet) {
  const [id, setId] = useState(1);
  return <SelectRow collection={users} currentItemId={id} placeholder="User" onChange={(user) => setId(user.id)} />;
}
const Sheet = withAnimation(Field, "sheet");

test("a field in a sheet opens its choices above the sheet, which stays open", () => {
  const sheet = createRef<SheetHandle<undefined>>();
  render(
    <OverlayHost>
      <Sheet ref={sheet} />
    </OverlayHost>,
  );
  act(() => sheet.current?.show());
  fireEvent.press(screen.getByLabelText("User, Vera"));
  fireEvent.press(screen.getByRole("radio", { name: "Tom" }));
  // Found only if the sheet still shows its field: the choice closed its own screen, not the
  // sheet.
  expect(screen.getByLabelText("User, Tom")).toBeTruthy();
  expect(screen.queryByRole("radio")).toBeNull();
});
