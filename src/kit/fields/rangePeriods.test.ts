import { findPeriod, getRange, RangePeriods } from "./rangePeriods";

afterEach(() => jest.useRealTimers());

const setNow = (now: string) => jest.useFakeTimers({ now: new Date(now) });

test.each([
  ["a Friday", "2024-05-17T12:00", ["2024-05-17", "2024-05-16", "2024-05-11", "2024-04-18", "2024-03-18"]],
  ["the day on which summer time begins", "2024-03-31T00:30", ["2024-03-31", "2024-03-30", "2024-03-25", "2024-03-02"]],
  ["the day after", "2024-04-01T00:30", ["2024-04-01", "2024-03-31", "2024-03-26", "2024-03-03"]],
  ["the day on which summer time ends", "2024-10-27T23:30", ["2024-10-27", "2024-10-26", "2024-10-21", "2024-09-28"]],
])("on %s the periods begin on the right days and are recognised", (_, now, starts) => {
  setNow(now);
  const periods = Object.values(RangePeriods).slice(0, starts.length);
  expect(periods.map((period) => getRange(period).from)).toEqual(starts);
  expect(periods.map((period) => findPeriod(getRange(period)))).toEqual(periods);
});

test.each([
  ["one of eight days", "2024-05-10", "2024-05-17"],
  ["one day, but not today or yesterday", "2024-05-15", "2024-05-15"],
  ["one that ends tomorrow", "2024-05-12", "2024-05-18"],
])("a custom period is %s", (_, from, to) => {
  setNow("2024-05-17T12:00");
  expect(findPeriod({ from, to })).toBe(RangePeriods.OtherPeriod);
});
