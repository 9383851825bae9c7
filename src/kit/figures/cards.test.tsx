/*
 * Renders the two cards and presses them as a user would, finding elements by their text, role or
 * spoken label. The cases cover the choice of a segment, a card without a switch, and opening and
 * closing the list.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { strings } from "@/texts/strings";
import { CollapsibleCard } from "./CollapsibleCard";
import { SummaryCard } from "./SummaryCard";

const title = { text: "Orders" };

test("a card shows the figures of the chosen segment, also after they have changed", () => {
  const card = (total: number) => (
    <SummaryCard
      title={title}
      segments={[
        { key: "price", title: "₽", items: [{ value: total, unit: "₽" }] },
        { key: "count", title: "pce", items: [{ value: total / 100, unit: "pce", trend: { value: -5 } }] },
      ]}
    />
  );
  const { rerender } = render(card(500));
  screen.getByText("500 ₽");
  fireEvent.press(screen.getByRole("tab", { name: "pce, Orders" }));
  screen.getByText("5 pce");
  screen.getByText("5 %");
  screen.getByLabelText(strings.spoken.down);
  // The second segment must stay chosen when new props arrive: 700 / 100 gives 7 pieces, where 500
  // gave 5.
  rerender(card(700));
  screen.getByText("7 pce");
});

test("a single group of figures has no switch, and an unknown figure is a dash, not zero", () => {
  // The formatter would return "0", so the dash can only appear if the missing value is caught
  // before formatting.
  render(
    <SummaryCard title={title} segments={[{ items: [{ value: undefined, unit: "₽", formatValue: () => "0" }] }]} />,
  );
  screen.getByText("–");
  expect(screen.queryByRole("tab")).toBeNull();
});

test("a press on the card shows the figures that make up the sum, another one hides them", () => {
  jest.useFakeTimers();
  const items = [{ title: { text: "Logistics" }, value: 20 }];
  render(<CollapsibleCard title="Expenses" summary={{ value: 80 }} items={items} />);
  expect(screen.queryByText("Logistics")).toBeNull();
  fireEvent.press(screen.getByText("80"));
  screen.getByText("Logistics");
  fireEvent.press(screen.getByRole("button", { name: "Expenses", expanded: true }));
  // The figures count as hidden only after closing has had 300 ms, which the fake timers pass at
  // once.
  act(() => jest.advanceTimersByTime(300));
  expect(screen.queryByText("Logistics")).toBeNull();
  jest.useRealTimers();
});
