/*
 * Drives the shared action sheet through its global `show`, with the modal mounted in an overlay
 * host before each test. The tests press rows as a user would and check what the callback
 * receives. They also cover the order of closing one sheet and opening another.
 */
import { act, fireEvent, render, screen, waitForElementToBeRemoved } from "@testing-library/react-native";
import { strings } from "@/texts/strings";
import { OverlayHost } from "../overlays/OverlayHost";
import { ActionSheet } from "./ActionSheet";
import { ActionSheetModal } from "./ActionSheetModal";

beforeEach(() => {
  render(
    <OverlayHost>
      <ActionSheetModal />
    </OverlayHost>,
  );
});

test("reports the index of the choice; closing reports nothing", async () => {
  const callback = jest.fn();
  // The first round chooses "B", the second only closes. The single expected call, with index 1,
  // therefore comes from the first.
  for (const button of ["B", strings.buttons.close]) {
    act(() => ActionSheet.show({ options: ["A", "B"], callback }));
    fireEvent.press(screen.getByText(button));
    // The sheet leaves after a delay, so its rows must be gone before the next round opens the
    // same options.
    await waitForElementToBeRemoved(() => screen.queryByText("A"));
  }
  expect(callback.mock.calls).toEqual([[1, "B"]]);
});

test("a choice can open the next sheet", async () => {
  const callback = jest.fn();
  act(() => ActionSheet.show({ options: ["More"], callback: () => ActionSheet.show({ options: ["Less"], callback }) }));
  fireEvent.press(screen.getByText("More"));
  // Pressed without a wait: the callback shows the second sheet before the first one's
  // `closeModal` runs, and that closing must not take the new sheet away.
  fireEvent.press(screen.getByText("Less"));
  expect(callback).toHaveBeenCalledWith(0, "Less");
  await waitForElementToBeRemoved(() => screen.queryByText("Less"));
});
