/*
 * Renders single notices and checks what the user can see and press: the actions on each platform,
 * the button for marking as read, and the links in the text. The store's dispatch and the device
 * are mocked, so a test can switch the platform and count the dispatched actions.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { device } from "@/platform/device";
import { strings } from "@/texts/strings";
import { NotificationRow } from "./NotificationRow";

const mockDispatch = jest.fn(async () => {});
jest.mock("@/core/state", () => ({ useAppDispatch: () => mockDispatch }));
jest.mock("@/platform/device", () => ({ device: { os: "android", languageTag: "en-US" } }));

/**
 * One action for each kind of target, and a last one without a target, which neither platform
 * shows.
 */
const actions = [
  { title: "Office", mobile_path: "/admin2/invoices" },
  { title: "Allowed office", mobile_path: "/admin2/invoices", iosVisible: true },
  { title: "Screen", mobile_path: "tarvelo://OrdersStack/Orders" },
  { title: "Own", inAppNavigate: jest.fn() },
  { title: "Nothing" },
] as ComponentProps<typeof NotificationRow>["item"]["actions"];

/**
 * Gives the titles in the order of `actions`, not in that of the screen, so the tests say nothing
 * about the layout.
 */
const shownActions = () => actions?.map(({ title }) => title).filter((title) => screen.queryByText(title));

test("an iPhone shows only the actions that stay in the app, and those marked for iOS", () => {
  render(<NotificationRow item={{ actions }} />);
  expect(shownActions()).toEqual(["Office", "Allowed office", "Screen", "Own"]);
  screen.unmount();

  // Changes the mocked object in place, and isn't undone: the tests below run with "ios" as well.
  Object.assign(device, { os: "ios" });
  render(<NotificationRow item={{ actions }} />);
  expect(shownActions()).toEqual(["Allowed office", "Screen", "Own"]);
});

test("only a notice that can be marked as read has the button for that", () => {
  const onClose = jest.fn();
  const eye = () => screen.queryByLabelText(strings.buttons.markAsRead);
  render(<NotificationRow item={{ id: 5 }} onClose={onClose} closeIcon="eye" />);
  fireEvent.press(screen.getByLabelText(strings.buttons.markAsRead));
  expect(onClose).toHaveBeenCalledWith(5);
  // An archived notice, one without an id, and one whose id is null: each lacks something that
  // marking as read needs.
  for (const item of [{ id: 5, archived: true }, {}, { id: null }]) {
    screen.rerender(<NotificationRow item={item} onClose={onClose} closeIcon="eye" />);
    expect(eye()).toBeNull();
  }
});

test("the text is rendered without scripts, and its links open", async () => {
  render(<NotificationRow item={{ text: "<p>See <a href='/admin/1'>this</a></p><script>steal()</script>" }} />);
  // The async `act` lets the promises started by the press settle before the dispatch is counted.
  await act(async () => fireEvent.press(screen.getByRole("link", { name: "this" })));
  expect(mockDispatch).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(/steal/)).toBeNull();
});
