/*
 * Checks that ticks in the sheet stay a draft until Apply, and how many chips `fitChips` allows
 * for given texts, font size and width.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { strings } from "@/texts/strings";
import { OverlayHost } from "../overlays/OverlayHost";
import { fitChips } from "./fitChips";
import { SelectMultiple } from "./SelectMultiple";

/**
 * The ids are the positions: Red 0, Green 1, Blue 2.
 */
const options = ["Red", "Green", "Blue"].map((label, id) => ({ id, label }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("ticks count only after Apply, in the order in which they were set", () => {
  const onChange = jest.fn();
  render(<SelectMultiple label="Colours" options={options} selectedIds={[2, 0]} onChange={onChange} />, {
    wrapper: OverlayHost,
  });
  const open = () => fireEvent.press(screen.getByRole("button", { name: "Colours, Blue, Red" }));
  const tick = (name: string) => fireEvent.press(screen.getByRole("checkbox", { name }));

  open();
  tick("Green");
  // Leaves the sheet through its backdrop, so the tick on Green must be gone when it opens again.
  fireEvent.press(screen.getByTestId("backdrop", { includeHiddenElements: true }));
  act(() => jest.advanceTimersByTime(1000));
  open();
  screen.getByRole("checkbox", { name: "Green", checked: false });
  expect(onChange).not.toHaveBeenCalled();

  // Starting from [2, 0], unticking Blue leaves [0], Green makes [0, 1], and Blue comes back at
  // the end: [0, 1, 2].
  tick("Blue");
  tick("Green");
  tick("Blue");
  fireEvent.press(screen.getByText(strings.buttons.apply));
  expect(onChange.mock.calls).toEqual([[[0, 1, 2]]]);
});

test("shows as many chips as fit beside the number of the others", () => {
  const ten = "ten signs!";
  expect(fitChips([ten, ten, ten, ten], 17, 400)).toBe(2);
  expect(fitChips([ten, ten, "three"], 17, 400)).toBe(3);
  // The first text has 40 characters and does not fit, so the short ones behind it are not counted
  // either.
  expect(fitChips([ten.repeat(4), ten, ten], 17, 400)).toBe(0);
});
