/*
 * Checks the date and time fields in a small form and the date picker on its own, with the native
 * time wheel replaced by a text that can be pressed. Fake timers stand in for the delays between a
 * press and its report. Expected values are built from local times with dayjs, so the tests hold
 * in any time zone.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import dayjs from "dayjs";
import { useForm, useWatch } from "react-hook-form";
import { Text } from "react-native";
import { strings } from "@/texts/strings";
import { FormSingleDatePicker } from "../forms/FormSingleDatePicker";
import { FormSingleTimePicker } from "../forms/FormSingleTimePicker";
import { OverlayHost } from "../overlays/OverlayHost";
import { SingleDatePicker } from "./SingleDatePicker";

jest.mock("@/platform/timePicker", () => ({
  // The getter looks up `MockWheel` only when `TimeWheel` is read, not while the mock is being set
  // up.
  get TimeWheel() {
    return MockWheel;
  },
}));

/** A press sets it to 18:45. */
function MockWheel({ value, onChange }: { value: Date; onChange: (time: Date) => void }) {
  // Only hour and minute are replaced, so the day of the value passes through unchanged.
  const turn = () => onChange(dayjs(value).hour(18).minute(45).toDate());
  return <Text onPress={turn}>wheel at {dayjs(value).format("HH:mm")}</Text>;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole("button", { name }));
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * The form's current value, renewed on each render of `Deadline` so that the tests can read it
 * from outside.
 */
let stored: string;

function Deadline({ start }: { start: string }) {
  // Both fields are bound to the one name `at`, so each has to keep the part of the value that the
  // other one edits.
  const { control } = useForm({ defaultValues: { at: start } });
  keep(useWatch({ control, name: "at" }));
  return (
    <>
      <FormSingleDatePicker name="at" control={control} />
      <FormSingleTimePicker name="at" control={control} />
    </>
  );
}

function keep(value: string) {
  stored = value;
}

test("a date and a time field share one value without touching each other's part", () => {
  render(<Deadline start={dayjs("2024-05-10T09:30").toISOString()} />, { wrapper: OverlayHost });

  press(`${strings.date}, 10.05.2024`);
  press("12 May 2024");
  wait(200);
  expect(dayjs(stored).format("YYYY-MM-DD HH:mm")).toBe("2024-05-12 09:30");

  press(`${strings.time}, 09:30`);
  wait(500);
  fireEvent.press(screen.getByText("wheel at 09:30"));
  // Cancel drops the turned wheel: the field still reads 09:30, and the wheel starts there when it
  // is opened again.
  press(strings.buttons.cancel);
  wait(500);
  press(`${strings.time}, 09:30`);
  wait(500);
  fireEvent.press(screen.getByText("wheel at 09:30"));
  press(strings.buttons.save);
  wait(500);
  // The day is the one picked before, the time comes from the wheel: 12 May at 18:45, stored as an
  // ISO string.
  expect(stored).toBe(dayjs("2024-05-12T18:45").toISOString());

  press(`${strings.time}, 18:45`);
  wait(500);
  screen.getByText("wheel at 18:45");
});

test("reports a day once its mark was visible, follows its value, and refuses days after the last one allowed", () => {
  const onChange = jest.fn();
  const field = (value: string) => <SingleDatePicker value={value} onChange={onChange} maxDate="2024-05-20" />;
  const { rerender } = render(field("2024-05-10"), { wrapper: OverlayHost });

  press(/10.05.2024/);
  // One day after `maxDate`. The 300 ms that follow are longer than the 200 ms an accepted day
  // needs, so a report would have shown up.
  press("21 May 2024");
  wait(300);
  press("20 May 2024");
  screen.getByRole("button", { name: "20 May 2024", selected: true });
  // The day is already marked, but its report comes 200 ms after the press: nothing at 199, one
  // call a millisecond later.
  wait(199);
  expect(onChange).not.toHaveBeenCalled();
  wait(1);
  expect(onChange.mock.calls).toEqual([[dayjs("2024-05-20").toISOString()]]);
  expect(screen.queryByText("May 2024")).toBeNull();

  // The calendar must open in March, the month of the new value, not in May where it was last
  // used.
  rerender(field("2024-03-01"));
  press(/01.03.2024/);
  screen.getByRole("button", { name: "1 March 2024", selected: true });
});

test("the calendar of an unreadable date opens at the current month", () => {
  // The text cannot be parsed as a date, so the field has no month of its own to open at.
  render(<SingleDatePicker value="soon" onChange={() => {}} />, { wrapper: OverlayHost });
  press(new RegExp(`^${strings.date}`));
  screen.getByText(dayjs().format("MMMM YYYY"));
});
