import { fireEvent, render, screen } from "@testing-library/react-native";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { KeyboardButtons } from "./KeyboardButtons";

test("saves before the keyboard closes and cancels after it", () => {
  const calls: string[] = [];
  jest.spyOn(keyboard, "hide").mockImplementation(() => calls.push("closed"));
  const functions = {
    acceptFunction: () => calls.push("saved"),
    cancelFunction: () => calls.push("cancelled"),
  };
  const { rerender } = render(<KeyboardButtons {...functions} />);
  fireEvent.press(screen.getByText(strings.buttons.save));
  fireEvent.press(screen.getByText(strings.buttons.cancel));
  expect(calls).toEqual(["saved", "closed", "closed", "cancelled"]);

  rerender(<KeyboardButtons {...functions} hideButtons />);
  expect(screen.queryByText(strings.buttons.save)).toBeNull();
});
