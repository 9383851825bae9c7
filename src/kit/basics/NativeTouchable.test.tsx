import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { NativeTouchable } from "./NativeTouchable";

const { restPresses } = jest.requireActual<typeof import("@/core/navigation/restPresses")>(
  "@/core/navigation/restPresses",
);

test("presses are ignored until 300 ms after the last new screen or overlay was drawn", () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  render(<NativeTouchable onPress={onPress} accessibilityLabel="Row" />);
  const pressAfter = (time: number) => {
    act(() => jest.advanceTimersByTime(time));
    fireEvent.press(screen.getByRole("button"));
    return onPress.mock.calls.length;
  };
  restPresses();
  expect(pressAfter(0)).toBe(0);
  expect(pressAfter(250)).toBe(0);
  restPresses();
  expect(pressAfter(299)).toBe(0);
  expect(pressAfter(30)).toBe(1);
  jest.useRealTimers();
});
