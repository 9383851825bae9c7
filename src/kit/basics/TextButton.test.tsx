/*
 * Runs the button's countdown on fake timers, which also move `Date.now()`, so a minute passes at
 * once and the clock can be set apart from the timers.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { TextButton } from "./TextButton";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Wrapped in `act`, so that the state set by the ticks is rendered before the next query.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test("the button works again after its countdown, and `onTimerEnd` follows", () => {
  const onPress = jest.fn();
  const onTimerEnd = jest.fn();
  render(<TextButton title="Again" onPress={onPress} initialTimerSeconds={60} onTimerEnd={onTimerEnd} />);

  fireEvent.press(screen.getByText("Again 01:00"));
  pass(59);
  fireEvent.press(screen.getByText("Again 00:01"));
  expect(onPress).not.toHaveBeenCalled();

  pass(1);
  fireEvent.press(screen.getByText("Again"));
  expect(onPress).toHaveBeenCalledTimes(1);
  // The tick at 60 seconds only enables the button; the callback comes with the tick after it.
  expect(onTimerEnd).not.toHaveBeenCalled();
  pass(5);
  expect(onTimerEnd).toHaveBeenCalledTimes(1);
});

test("a countdown that is removed enables the button", () => {
  const onPress = jest.fn();
  const { rerender } = render(<TextButton title="Again" onPress={onPress} initialTimerSeconds={60} />);
  pass(10);
  rerender(<TextButton title="Again" onPress={onPress} initialTimerSeconds={0} />);
  fireEvent.press(screen.getByText("Again"));
  expect(onPress).toHaveBeenCalled();
});

test("the countdown goes on while the phone sleeps", () => {
  render(<TextButton title="Again" onPress={jest.fn()} initialTimerSeconds={60} />);
  // Moves the clock without firing any timer, as sleep does: 40 seconds here and 1 below leave 19
  // of 60.
  jest.setSystemTime(Date.now() + 40_000);
  pass(1);
  expect(screen.getByText("Again 00:19")).toBeTruthy();
});
