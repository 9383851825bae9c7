/*
 * Follows a help text from `Tooltip.show` to its closing, with tracking replaced by a mock. It
 * covers a call made before the modal exists, a pressed link and the button that closes the sheet.
 */
import { act, fireEvent, render, screen, waitForElementToBeRemoved } from "@testing-library/react-native";
import { trackEvent } from "@/core/tracking";
import { strings } from "@/texts/strings";
import { OverlayHost } from "../overlays/OverlayHost";
import { Tooltip } from "./Tooltip";
import { TooltipModal } from "./TooltipModal";

jest.mock("@/core/tracking", () => ({ trackEvent: jest.fn() }));

test("shows the help, passes links to the caller and tracks every opening", async () => {
  const help = { title: "Classes", text: "<p>See <a href='orders'>orders</a></p>", onLinkPress: jest.fn() };
  // Nothing is mounted yet, so the sheet's ref is empty: the call is tracked but shows nothing,
  // and it isn't kept for later.
  Tooltip.show(help);
  render(
    <OverlayHost>
      <TooltipModal />
    </OverlayHost>,
  );
  expect(screen.queryByText("Classes")).toBeNull();

  act(() => Tooltip.show(help));
  // Both calls count, the one without a sheet included.
  expect(jest.mocked(trackEvent).mock.calls).toEqual(Array(2).fill(["tooltip_open", { title: "Classes" }]));
  fireEvent.press(screen.getByText("orders"));
  expect(help.onLinkPress).toHaveBeenCalledWith("orders");
  // A pressed link leaves the help open; closing it is up to the user.
  screen.getByText("Classes");

  fireEvent.press(screen.getByText(strings.buttons.agree));
  await waitForElementToBeRemoved(() => screen.queryByText("Classes"));
});
