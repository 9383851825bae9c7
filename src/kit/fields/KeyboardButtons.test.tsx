import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { KeyboardButtons } from "./KeyboardButtons";

test("saves before the keyboard closes and cancels after it, only while it is open", () => {
  const calls: string[] = [];
  let change: (isShown: boolean, top: number) => void = () => {};
  jest.spyOn(keyboard, "hide").mockImplementation(() => calls.push("closed"));
  jest.spyOn(keyboard, "onChange").mockImplementation((listener) => {
    const before = change;
    change = (...now) => {
      before(...now);
      listener(...now);
    };
    return () => {};
  });
  render(<KeyboardButtons acceptFunction={() => calls.push("saved")} cancelFunction={() => calls.push("cancelled")} />);
  expect(screen.queryByText(strings.buttons.save)).toBeNull();

  act(() => change(true, 500));
  fireEvent.press(screen.getByText(strings.buttons.save));
  fireEvent.press(screen.getByText(strings.buttons.cancel));
  expect(calls).toEqual(["saved", "closed", "closed", "cancelled"]);

  act(() => change(false, Infinity));
  expect(screen.queryByText(strings.buttons.save)).toBeNull();
});
