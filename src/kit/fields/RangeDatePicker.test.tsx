/*
 * Works the period button and its sheet as a user would, with the clock fixed so that periods such
 * as yesterday have known dates. The cases check what reaches `onChange`: sorted dates, nothing
 * without Apply, and dates that follow the clock at the moment of applying.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { strings } from "@/texts/strings";
import { OverlayHost } from "../overlays/OverlayHost";
import { RangeDatePicker } from "./RangeDatePicker";

// Without a zone the time is read as local, so today is 23 May 2024 in any time zone.
beforeEach(() => jest.useFakeTimers({ now: new Date("2024-05-23T10:00") }));
afterEach(() => jest.useRealTimers());

const wait = () => act(() => jest.advanceTimersByTime(600));
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole("button", { name }));
/**
 * Opens a date field, presses a day in its calendar and lets the timers run, so that the day is
 * reported before the next step.
 */
const pick = (field: string, day: string) => {
  press(field);
  press(day);
  wait();
};
const choose = (name: string) => fireEvent.press(screen.getByRole("radio", { name }));

const open = (from: string, to: string) => {
  const onChange = jest.fn();
  render(
    <RangeDatePicker from={from} to={to} onChange={onChange}>
      <Text>{from}</Text>
    </RangeDatePicker>,
    { wrapper: OverlayHost },
  );
  press(/^Period/);
  wait();
  return onChange;
};

// After the first pick the dates are 17 to 23 May, exactly the last seven days. The sheet must
// still show the custom fields, or the second pick would have nothing to press.
test("two dates can be entered in any order, even if the first one makes a known period for a moment", () => {
  const onChange = open("2024-05-10", "2024-05-23");
  pick(`${strings.dateFrom}, 10.05.2024`, "17 May 2024");
  pick(`${strings.dateTo}, 23.05.2024`, "15 May 2024");
  // Choosing it again keeps the dates.
  choose(strings.other_period);
  press(strings.buttons.apply);
  wait();
  // The start was entered as 17 May and the end as 15 May; they arrive with the earlier day first.
  expect(onChange.mock.calls).toEqual([["2024-05-15", "2024-05-17"]]);
  expect(screen.queryByRole("radio")).toBeNull();
});

test("Apply is offered only for another period, and closing the sheet drops the choice", () => {
  const onChange = open("2024-05-17", "2024-05-23");
  screen.getByRole("radio", { name: strings.days7, checked: true });
  choose(strings.yesterday);
  screen.getByRole("button", { name: strings.buttons.apply });
  choose(strings.days7);
  // The dates equal the original ones again, so the sheet offers Close in place of Apply.
  press(strings.buttons.close);
  wait();
  expect(onChange).not.toHaveBeenCalled();

  press(/^Period/);
  choose(strings.yesterday);
  press(strings.buttons.apply);
  expect(onChange.mock.calls).toEqual([["2024-05-22", "2024-05-22"]]);
});

test("a known period is worked out again if the sheet stays open over midnight", () => {
  const onChange = open("2024-05-17", "2024-05-23");
  choose(strings.yesterday);
  // Yesterday was 22 May when it was chosen. Ten seconds after midnight it is 23 May, and that is
  // what Apply must report.
  jest.setSystemTime(new Date("2024-05-24T00:00:10"));
  press(strings.buttons.apply);
  expect(onChange.mock.calls).toEqual([["2024-05-23", "2024-05-23"]]);
});
