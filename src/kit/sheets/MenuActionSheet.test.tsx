/*
 * Tests how a menu treats commands that take time. One test lets a command fail and expects the
 * menu to close anyway; the other leaves a command pending for good and closes the menu by hand.
 * Both open the menu through its ref and then press rows by their text.
 */
import { act, fireEvent, render, screen, waitForElementToBeRemoved } from "@testing-library/react-native";
import { createRef } from "react";
import { strings } from "@/texts/strings";
import { OverlayHost } from "../overlays/OverlayHost";
import { MenuActionSheet, type MenuActionSheetHandle, type MenuOption } from "./MenuActionSheet";

function open(options: MenuOption[]) {
  const sheet = createRef<MenuActionSheetHandle>();
  render(
    <OverlayHost>
      <MenuActionSheet ref={sheet} />
    </OverlayHost>,
  );
  act(() => sheet.current?.show({ options }));
}

test("a slow command runs once, and the menu closes when it has ended, even if it failed", async () => {
  // Gets its real value when the command starts, so it must be called after the press.
  let fail = () => {};
  const callback = jest.fn(() => new Promise<void>((_, reject) => (fail = () => reject(new Error("no network")))));
  open([
    { text: "Publish", callback, withLoading: true },
    { text: "Print", callback, withLoading: true },
    { text: "Hidden", callback, isHidden: true },
  ]);
  expect(screen.queryByText("Hidden")).toBeNull();

  fireEvent.press(screen.getByText("Publish"));
  // The first press has marked the command as running, so this one returns before it reaches the
  // callback.
  fireEvent.press(screen.getByText("Publish"));
  expect(callback).toHaveBeenCalledTimes(1);
  screen.getByRole("button", { name: "Publish", busy: true });
  // Only the pressed row is busy, though both share one callback: the menu compares option
  // objects.
  screen.getByRole("button", { name: "Print", busy: false });

  // The menu swallows the rejection and goes on to close, as after a success.
  fail();
  await waitForElementToBeRemoved(() => screen.queryByText("Publish"));
});

test("the menu can be closed while a command runs, and a tap on a closing menu does nothing", async () => {
  const callback = jest.fn();
  // This promise never settles, so the menu can't close by itself here.
  open([
    { text: "Publish", callback: () => new Promise(() => {}), withLoading: true },
    { text: "Copy", callback },
  ]);
  fireEvent.press(screen.getByText("Publish"));
  fireEvent.press(screen.getByText(strings.buttons.close));
  // "Copy" has no `withLoading`, so the running command wouldn't hold it back. The row is still on
  // the screen while the menu closes, and its press must be ignored.
  fireEvent.press(screen.getByText("Copy"));
  await waitForElementToBeRemoved(() => screen.queryByText("Publish"));
  expect(callback).not.toHaveBeenCalled();
});
