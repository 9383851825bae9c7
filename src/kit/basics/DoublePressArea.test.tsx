/*
 * Checks which handler of `DoublePressArea` runs for one press, two presses and presses by a
 * screen reader. The handlers made by `show` write into the shared `calls`, so one comparison
 * proves both what ran and in which order.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { activation } from "@/platform/activation";
import { CustomText } from "./CustomText";
import { DoublePressArea } from "./DoublePressArea";

const calls: string[] = [];

function show(handlers: { onPress?: boolean; onDoublePress?: boolean }) {
  render(
    <DoublePressArea
      accessibilityLabel="Phone"
      onPress={handlers.onPress ? () => calls.push("call") : undefined}
      onDoublePress={handlers.onDoublePress ? () => calls.push("edit") : undefined}
    >
      <CustomText>+7 999</CustomText>
    </DoublePressArea>,
  );
}

const press = (label = "Phone") => fireEvent.press(screen.getByLabelText(label));
/**
 * Longer than the 300 ms for which the area waits for a second press, so a pending single press
 * comes due.
 */
const rest = () => act(() => jest.advanceTimersByTime(400));

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
});
afterEach(() => jest.restoreAllMocks());

test("a double press doesn't also trigger the single press", () => {
  show({ onPress: true, onDoublePress: true });
  press();
  rest();
  press();
  press();
  // Would bring out a late "call" if the double press had left its timer running.
  rest();
  expect(calls).toEqual(["call", "edit"]);
});

test("with a screen reader one press is enough, or there is a separate button where one press is taken", () => {
  jest.spyOn(activation, "is").mockReturnValue(true);
  jest.spyOn(activation, "isPossible").mockReturnValue(true);
  show({ onDoublePress: true });
  press();
  expect(calls).toEqual(["edit"]);

  // With two areas on the screen `getByLabelText` would find "Phone" twice and throw. `calls`
  // isn't emptied here, so the first "edit" is still expected below.
  screen.unmount();
  show({ onPress: true, onDoublePress: true });
  press();
  press("Edit, Phone");
  expect(calls).toEqual(["edit", "call", "edit"]);
});
