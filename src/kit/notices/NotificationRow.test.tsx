import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { View } from "react-native";
import { device } from "@/platform/device";
import { strings } from "@/texts/strings";
import { NotificationRow } from "./NotificationRow";

jest.mock("@/core/state", () => ({ useAppDispatch: () => jest.fn() }));
jest.mock("@/platform/device", () => ({ device: { os: "android", languageTag: "en-US" } }));
const MockWebView = (props: object) => <View testID="text" {...props} />;
jest.mock("@/platform/webView", () => ({ WebView: (props: object) => <MockWebView {...props} /> }));

const actions = [
  { title: "Office", mobile_path: "/admin2/invoices" },
  { title: "Allowed office", mobile_path: "/admin2/invoices", iosVisible: true },
  { title: "Screen", mobile_path: "tarvelo://OrdersStack/Orders" },
  { title: "Own", inAppNavigate: jest.fn() },
  { title: "Nothing" },
] as ComponentProps<typeof NotificationRow>["item"]["actions"];

const shownActions = () => actions?.map(({ title }) => title).filter((title) => screen.queryByText(title));

test("an iPhone shows only the actions that stay in the app or are allowed there", () => {
  render(<NotificationRow item={{ actions }} />);
  expect(shownActions()).toEqual(["Office", "Allowed office", "Screen", "Own"]);
  screen.unmount();

  Object.assign(device, { os: "ios" });
  render(<NotificationRow item={{ actions }} />);
  expect(shownActions()).toEqual(["Allowed office", "Screen", "Own"]);
});

test("only what can be marked as read offers it", () => {
  const onClose = jest.fn();
  const eye = () => screen.queryByLabelText(strings.buttons.markAsRead);
  render(<NotificationRow item={{ id: 5 }} onClose={onClose} closeIcon="eye" />);
  fireEvent.press(screen.getByLabelText(strings.buttons.markAsRead));
  expect(onClose).toHaveBeenCalledWith(5);
  for (const item of [{ id: 5, archived: true }, {}]) {
    screen.rerender(<NotificationRow item={item} onClose={onClose} closeIcon="eye" />);
    expect(eye()).toBeNull();
  }
});

test("the text is as high as its page says, and believes nothing but numbers", () => {
  render(<NotificationRow item={{ text: "<p>Hello</p><script>steal()</script>" }} />);
  const page = () => screen.getByTestId("text");
  expect(page().props.source.html).toContain("<p>Hello</p></div>");
  const height = () => {
    let frame = page().parent;
    while (frame && typeof frame.type !== "string") frame = frame.parent;
    return frame?.props.style.height;
  };
  fireEvent(page(), "message", "100");
  expect(height()).toBe(90);
  for (const message of ["Infinity", "tall"]) fireEvent(page(), "message", message);
  expect(height()).toBe(90);
});
