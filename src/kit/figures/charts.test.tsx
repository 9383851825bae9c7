import { fireEvent, render, screen } from "@testing-library/react-native";
import { strings } from "@/texts/strings";
import { layOutChart } from "./chartLayout";
import type { ChartPoint, ChartSeries } from "./chartSeries";
import { LineChartCard } from "./LineChartCard";
import { tickYFormat } from "./tickYFormat";

test.each([
  [999, "999"],
  [1000, "1k"],
  [1049, "1k"],
  [1050, "1.1k"],
  [999_949, "999.9k"],
  [999_950, "1000k"],
  [1_250_000, "1.3kk"],
  [0.05, "0"],
  [0.1, "0.1"],
  [-0.05, "0"],
  [-5000, "-5000"],
])("%p is shown as %s beside a chart", (value, label) => {
  expect(tickYFormat(value)).toBe(label);
});

const days = (month: string, ...values: number[]) =>
  values.map((value, index): ChartPoint => [`2024-${month}-0${index + 1}`, value]);

const space = { width: 360, height: 200, padding: { top: 16, bottom: 20, left: 20, right: 16 } };
const layOut = (...charts: ChartSeries[]) => layOutChart(charts, space, String);

test("a chart has room for its longest label, whole ticks for pieces, and a line even if all values are zero", () => {
  const money = layOut({ currentPeriod: days("05", 500, 1500, 200), color: "green" });
  expect(money.yTicks.map(({ label }) => label)).toEqual(["0", "500", "1k", "1.5k"]);
  expect(money.plot.left).toBe(20 + 4 * 6);
  expect(layOut({ currentPeriod: days("05", 1, 0, 2), color: "green" }).yTicks.map(({ label }) => label)).toEqual([
    "0",
    "1",
    "2",
  ]);
  const [zero] = layOut({ currentPeriod: days("05", 0, 0), color: "green" }).lines;
  expect(zero?.path).toMatch(/^M[\d.]+,180/);
});

test("a line with its own scale doesn't change the axis", () => {
  const pieces: ChartSeries = { currentPeriod: days("05", 1, 3, 2), color: "green" };
  const money: ChartSeries = { currentPeriod: days("05", 100, 9000, 5000), color: "orange", hasOwnScale: true };
  const { lines, yTicks, dotsAt } = layOut(pieces, money);
  expect([lines[0], yTicks]).toEqual([layOut(pieces).lines[0], layOut(pieces).yTicks]);
  const [of3 = { y: 0 }, of9000 = { y: 0 }] = dotsAt(1);
  expect(Math.abs(of3.y - of9000.y)).toBeLessThan(40);
});

test("the finger marks the nearest point, also outside the chart", () => {
  const { plot, indexAt } = layOut({ currentPeriod: days("05", 1, 2, 3, 4, 5), color: "green" });
  const step = (plot.right - plot.left) / 4;
  const places = [-1, 0.4, 0.5, 2.49, 9].map((place) => indexAt(plot.left + place * step));
  expect(places).toEqual([0, 0, 1, 2, 4]);
});

const card = (charts: ChartSeries[], more = {}) => (
  <LineChartCard
    title={{ text: "Ordered" }}
    isOneDay={false}
    segments={[{ key: "price", title: "₽", charts: charts.map((series) => ({ unit: "₽", ...series })) }]}
    {...more}
  />
);
const texts = () => screen.getAllByText(/\d/).map(({ props }) => props.children);

test("the legend shows the marked point in both periods, and for new lines the last one", () => {
  const series: ChartSeries = {
    currentPeriod: days("05", 10, 20, 30),
    previousPeriod: days("04", 1, 2, 3),
    color: "green",
  };
  const { rerender } = render(card([series]));
  expect(texts()).toEqual(["03.05", "30 ₽", "03.04", "3 ₽"]);

  const x = layOut(series).plot.left;
  fireEvent(screen.getByTestId("chartTouches", { includeHiddenElements: true }), "responderRelease", {
    nativeEvent: { locationX: x },
  });
  expect(texts()).toEqual(["01.05", "10 ₽", "01.04", "1 ₽"]);

  rerender(card([{ ...series, currentPeriod: days("06", 5, 6) }]));
  // The previous period has another number of points: it isn't shown.
  expect(texts()).toEqual(["02.06", "6 ₽"]);
});

test("several lines are listed by name below their date", () => {
  render(
    card([
      { title: "With ads", currentPeriod: days("05", 10, 20), color: "green" },
      { title: "No ads", currentPeriod: days("05", 7), color: "orange", formatValue: (value = 0) => `${value}` },
    ]),
  );
  expect(texts()).toEqual(["02.05", "20 ₽", "0 ₽"]);
});

test("without lines there is a spinner while they load, then an empty state; screen readers get a sentence", () => {
  const { rerender } = render(card([{ currentPeriod: [], color: "green" }], { isLoading: true }));
  expect(screen.queryByText(strings.dashboard.dynamicEmpty)).toBeNull();
  rerender(card([{ currentPeriod: [], color: "green" }]));
  screen.getByText(strings.dashboard.dynamicEmpty);
  rerender(card([{ currentPeriod: days("05", 10, 40, 30), color: "green" }]));
  screen.getByLabelText("From 01.05 to 03.05. 10 ₽ at first, 30 ₽ at last, 40 ₽ at most, on 02.05");
});
