/*
 * Presses its way through an ActionButton with one item while the spring animation is mocked, so
 * that the test decides when a fade ends.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Animated } from "react-native";
import { ActionButton, ActionButtonItem } from "./ActionButton";

/** Ends the running spring animation. */
let endSpring = () => {};

beforeEach(() => {
  // The mock moves nothing and only keeps the end callback, which sets state and therefore runs
  // inside act.
  jest.spyOn(Animated, "spring").mockImplementation(() => ({
    start: (end) => {
      endSpring = () => act(() => end?.({ finished: true }));
    },
    stop: () => {},
    reset: () => {},
  }));
});
afterEach(() => jest.restoreAllMocks());

test("an item works while the menu still fades out, and a press on the button then doesn't open it again", () => {
  const press = jest.fn();
  const create = jest.fn();
  render(
    <ActionButton label="Create" onPress={press}>
      {false}
      <ActionButtonItem title="Product" onPress={create} />
    </ActionButton>,
  );
  const item = () => screen.queryByLabelText("Product");
  expect(item()).toBeNull();

  fireEvent.press(screen.getByLabelText("Create"));
  endSpring();
  fireEvent.press(screen.getByLabelText("Product"));
  expect(create).toHaveBeenCalledTimes(1);
  expect(item()).not.toBeNull();

  // Until the fade ends the menu counts as open, so this press closes it once more, and onPress is
  // called all the same.
  fireEvent.press(screen.getByLabelText("Create"));
  endSpring();
  expect(item()).toBeNull();
  expect(press).toHaveBeenCalledTimes(2);
});
