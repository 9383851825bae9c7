/*
 * Tests the autocomplete screen with fake timers and with answers that each test gives by hand.
 * `setUp` renders the screen and returns helpers to type, let the pause pass, and settle the
 * request for a certain text.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ScreenNavigation } from "@/core/navigation";
import { AutocompleteScreen } from "./AutocompleteScreen";

type Suggestion = { result: string };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function setUp(queryText?: string) {
  // Keyed by the text asked for, so that requests can be answered in another order than they were
  // sent.
  const answers = new Map<string, { resolve: (found: Suggestion[]) => void; reject: () => void }>();
  const getData = jest.fn(
    (text: string) => new Promise<Suggestion[]>((resolve, reject) => answers.set(text, { resolve, reject })),
  );
  const acceptFunction = jest.fn();
  const navigation = {
    goBack: jest.fn(),
    // Stays true even after `goBack`, so one test can choose several times.
    isFocused: () => true,
  } as Partial<ScreenNavigation> as ScreenNavigation<never>;
  const params = { screenTitle: "Town", queryText, getData, acceptFunction };
  render(<AutocompleteScreen navigation={navigation} route={{ key: "1", name: "Autocomplete", params }} />);
  return {
    acceptFunction,
    asked: () => getData.mock.calls.map(([text]) => text),
    type: (text: string) => fireEvent.changeText(screen.getByLabelText("Town"), text),
    submit: () => fireEvent(screen.getByLabelText("Town"), "submitEditing"),
    // Exactly the pause after which the screen asks.
    rest: () => act(() => jest.advanceTimersByTime(700)),
    answer: (text: string) => act(async () => answers.get(text)?.resolve([{ result: `${text} found` }])),
    fail: (text: string) => act(async () => answers.get(text)?.reject()),
  };
}

test("asks when the typing pauses, from two letters on or on submit", () => {
  const { type, submit, rest, asked } = setUp("Oslo");
  rest();
  type("Be");
  // 600 ms are too short a pause: "Ber" starts the wait anew, and "Be" is never asked for.
  act(() => jest.advanceTimersByTime(600));
  type("Ber");
  rest();
  type("B");
  rest();
  expect(asked()).toEqual(["Oslo", "Ber"]);
  submit();
  rest();
  expect(asked()).toEqual(["Oslo", "Ber", "B"]);
});

test("drops the answer to an older text; after a failure the typed text can be chosen", async () => {
  const { type, rest, answer, fail, acceptFunction } = setUp();
  type("Be");
  rest();
  type("Berlin");
  rest();
  await answer("Berlin");
  // The older answer arrives last and must not replace the newer one.
  await answer("Be");
  expect(screen.queryByText("Be found")).toBeNull();
  // Also by the row with the typed text, if that is the same.
  type("Berlin found");
  // Two rows match, the suggestion and the typed text. Both hand over the suggestion object. No
  // pause has passed since typing, so the list is still that for "Berlin".
  for (const row of screen.getAllByText("Berlin found")) fireEvent.press(row);
  expect(acceptFunction.mock.calls).toEqual([[{ result: "Berlin found" }], [{ result: "Berlin found" }]]);

  type("Bern");
  rest();
  await fail("Bern");
  expect(screen.queryByText(/found/)).toBeNull();
  // The failure has emptied the list, so the row with the typed text is the only match, and a
  // plain string is handed over.
  fireEvent.press(screen.getByText("Bern"));
  expect(acceptFunction).toHaveBeenLastCalledWith("Bern");
});
