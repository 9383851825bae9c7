/*
 * Checks the formatters for numbers, shares, durations, dates and file sizes, mostly through
 * tables of input and expected text. Results that depend on today's date run under a fake clock,
 * which is put back afterwards. The test of month names loads fresh copies of the modules, so its
 * language doesn't reach the other tests.
 */
import type dayjs from "dayjs";
import {
  formatBytes,
  formatDateByGroupPeriod,
  formatNumber,
  formatSeconds,
  formatShare,
  formatToDate,
  formatToDateTime,
  formatToMessageTime,
  formatToNamedDate,
  localizeMoment,
} from "./format";

test.each([
  [0, 2, "0"],
  ["", 2, "0"],
  ["0.00", 2, "0"],
  [undefined, 2, "0"],
  [null, 0, "0"],
  [15, 0, "15"],
  [1234, 0, "1\u00A0234"],
  [1234.56, 0, "1\u00A0235"],
  ["1234.5", 2, "1\u00A0234,50"],
  [1234567.891, 2, "1\u00A0234\u00A0567,89"],
  [-1500, 2, "-1\u00A0500,00"],
  [-150, 0, "-150"],
  [-2.5, 0, "-3"],
  [0.001, 2, "0,00"],
  [-0.001, 2, "0,00"],
  [-0.4, 0, "0"],
])("the number %p with %i decimals reads %p", (value, digits, text) => {
  expect(formatNumber(value, digits)).toBe(text);
});

// Shares keep a decimal point and drop trailing zeros, unlike `formatNumber` with its comma and
// fixed decimals.
test.each([
  [12.5, "12.5 %"],
  [3.3000000000000003, "3.3 %"],
  [100 / 3, "33.33 %"],
  [null, "0 %"],
  [Number.NaN, "0 %"],
  ["62.50", "62.5 %"],
])("the share %p reads %s", (percent, text) => {
  expect(formatShare(percent)).toBe(text);
});

test.each([
  [0, "00:00"],
  [5, "00:05"],
  [125, "02:05"],
  [3600, "60:00"],
  [6000, "100:00"],
])("%i seconds read %s", (seconds, text) => {
  expect(formatSeconds(seconds)).toBe(text);
});

describe("on 15 June 2024", () => {
  // Months count from 0 in this constructor, so 5 is June.
  beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 5, 15, 10) }));
  afterAll(() => jest.useRealTimers());

  // The year is shown only when it isn't the current one. The last row is local midnight written
  // in UTC, which east of Greenwich falls on 31 December, yet must still read as 1 January.
  test.each([
    ["2024-03-05", "05.03"],
    ["2023-12-31", "31.12.2023"],
    ["2025-01-10", "10.01.2025"],
    [new Date(2024, 0, 1).toISOString(), "01.01"],
  ])("the day %s reads %s", (date, text) => {
    expect(formatToDate(date)).toBe(text);
  });

  test.each([
    ["2024-06-15T08:30", "08:30", "08:30"],
    ["2024-06-14T23:59", "14.06", "14.06 23:59"],
    ["2023-06-15T08:30", "15.06.2023", "15.06.2023 08:30"],
  ])("the moment %s reads %s, or %s with its time", (date, short, withTime) => {
    expect(formatToDateTime(date)).toBe(short);
    expect(formatToDateTime(date, true)).toBe(withTime);
  });
});

test.each([
  ["day", "05.03"],
  ["week", "05.03"],
  ["month", "2024.03"],
])("a chart by %s names its points like %s", (period, text) => {
  expect(formatDateByGroupPeriod("2024-03-05", period)).toBe(text);
});

test.each([
  ["ru-RU", "1 марта", "Март"],
  ["en-GB", "1 March", "March"],
])("months are named for a phone in %s", (languageTag, date, month) => {
  // The mock must be in place before `format` and `calendar` are loaded, as they are to see this
  // language.
  jest.isolateModules(() => {
    jest.doMock("@/platform/device", () => ({ device: { languageTag } }));
    const isolatedDayjs = require("dayjs") as typeof dayjs;
    (require("./format") as typeof import("./format")).localizeMoment();
    expect(isolatedDayjs("2024-03-01").format("D MMMM")).toBe(date);
    expect((require("./calendar") as typeof import("./calendar")).calendarNames.months[2]).toBe(month);
  });
});

test("an unreadable date is a dash", () => {
  localizeMoment();
  const formats = [
    formatToDate,
    formatToNamedDate,
    (date: string) => formatToDateTime(date, true),
    formatToMessageTime,
  ];
  expect(formats.map((format) => format("soon"))).toEqual(["–", "–", "–", "–"]);
});

test("message times name the day of the last week", () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 23, 12) });
  const at = (day: number, hour = 8) => formatToMessageTime(new Date(2026, 11, day, hour, 30));
  // 23 December 2026 is a Wednesday. The 17th, six days back, still gets its weekday; the 16th
  // would also be a Wednesday, so it gets a date.
  expect([at(23), at(22, 23), at(21), at(17), at(16)]).toEqual([
    "Today at 08:30",
    "Yesterday at 23:30",
    "Monday at 08:30",
    "Thursday at 08:30",
    "16.12 08:30",
  ]);
  jest.useRealTimers();
});

test("file sizes have a suitable unit", () => {
  // Units step by 1024, so 1536 is "1.5 KB". One byte short of a megabyte stays in KB and rounds
  // to 1024, and GB is the last unit, however large the file.
  expect([0, 1000, 1536, 1_048_575, 123_456_789, 5e12].map((bytes) => formatBytes(bytes))).toEqual([
    "0 Bytes",
    "1000 Bytes",
    "1.5 KB",
    "1024 KB",
    "117.74 MB",
    "4656.61 GB",
  ]);
});
