/*
 * Tests what a paged list shows when it has no rows, when a load failed and when one row throws.
 * The list's state is made by hand with mocked loads, so each case sets just the fields it needs
 * and then counts which load a button calls.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { strings } from "@/texts/strings";
import { EmptyList } from "./EmptyList";
import { PagedList } from "./PagedList";
import type { PagedRows } from "./usePagedList";

// FlashList renders nothing without a layout.
jest.mock("@shopify/flash-list", () => ({ FlashList: jest.requireActual("react-native").FlatList }));

// Timers that the components start stay pending under the fake clock, and the real one is back
// after each test.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Each call makes new mocks, so their counts start at zero for every state drawn.
 */
const list = (state: Partial<PagedRows<{ id: number }>>): PagedRows<{ id: number }> => ({
  rows: [],
  refreshing: false,
  loadingMore: false,
  refresh: jest.fn(),
  refreshQuietly: jest.fn(),
  loadMore: jest.fn(),
  ...state,
});

const { emptyList } = strings;

// Each row sets a flag along with something of lower rank, and expects the text of the higher one.
// In the last, 1 is truthy but not `true`, so the own text wins.
test.each([
  ["a refusal comes before filters", { noAccess: true, hasFilters: true }, emptyList.getAccess],
  ["filters before a search", { hasFilters: true, searchMode: true }, emptyList.changeFilters],
  ["a search before the list's own text", { searchMode: true, secondaryText: "own" }, emptyList.changeSearch],
  ["only `true` sets a flag", { hasFilters: 1 as never, secondaryText: "own" }, "own"],
])("an empty list tells the reason: %s", (_, props, text) => {
  render(<EmptyList {...props} />);
  expect(screen.getByText(text)).toBeTruthy();
  // Without `onPress` there is no button, whatever the variant.
  expect(screen.queryByRole("button")).toBeNull();
});

test("without rows there is always a button to go on", () => {
  const removeFilters = jest.fn();
  const empty = { text: "No orders yet", hasFilters: true, removeFilters };
  const drawn = (rows: PagedRows<{ id: number }>) => (
    <PagedList list={rows} empty={empty} renderItem={({ id }) => <Text>{id}</Text>} />
  );
  const { rerender } = render(drawn(list({ refreshing: true })));
  const draw = (state: Partial<PagedRows<{ id: number }>>) => {
    const rows = list(state);
    rerender(drawn(rows));
    return rows;
  };

  // With filters set the title would be this one and not "No orders yet", so its absence proves
  // that the texts wait for the load.
  expect(screen.queryByText(emptyList.emptySearch)).toBeNull();

  draw({});
  fireEvent.press(screen.getByText(strings.removeFilters));
  expect(removeFilters).toHaveBeenCalledTimes(1);

  // The filters are still set here, so this also shows that a failure comes first and its button
  // refreshes instead of removing them.
  for (const [failure, text] of [
    ["offline", strings.errorInternet],
    ["failed", strings.dashboard.dataFailed],
    ["noAccess", emptyList.noAccess],
  ] as const) {
    const rows = draw({ failure });
    expect(screen.getByText(text)).toBeTruthy();
    fireEvent.press(screen.getByText(strings.refresh));
    expect(rows.refresh).toHaveBeenCalledTimes(1);
  }

  // Both failures at once give two equal buttons: the first, above the rows, refreshes, and the
  // second, below them, loads the next page.
  const rows = draw({ rows: [{ id: 1 }], failure: "offline", moreFailure: "failed" });
  const repeat = (index: number) => fireEvent.press(screen.getAllByText(strings.buttons.repeat)[index] as never);
  repeat(0);
  expect([rows.refresh, rows.loadMore].map((load) => jest.mocked(load).mock.calls.length)).toEqual([1, 0]);
  repeat(1);
  expect(rows.loadMore).toHaveBeenCalledTimes(1);
});

test("a row that fails to render leaves the others, and renders again with new data", () => {
  // React logs an error even if a boundary catches it, which would clutter the output.
  jest.spyOn(console, "error").mockImplementation();
  // A null title makes `Shout` throw in the first row only. Each call makes new row objects, so
  // the second render brings a new `subject`.
  const row = (title: string | null) => [
    { id: 1, title },
    { id: 2, title: "Cup" },
  ];
  const drawn = (rows: { id: number; title: string | null }[]) => (
    <PagedList list={{ ...list({}), rows }} renderItem={({ title }) => <Shout title={title as string} />} />
  );
  const { rerender } = render(drawn(row(null)));
  // `getByText` throws if it finds nothing, so these lines are checks too.
  screen.getByText("CUP");
  screen.getByText(strings.errors.partFailed);
  rerender(drawn(row("Mug")));
  screen.getByText("MUG");
  expect(screen.queryByText(strings.errors.partFailed)).toBeNull();
});

const Shout = ({ title }: { title: string }) => <Text>{title.toUpperCase()}</Text>;
