/*
 * Drives the search bar through a small screen that owns the search mode, since the bar only asks
 * for a change of it. `setUp` renders that screen with mock functions and an offset that the tests
 * move by hand. Fake timers replace the typing pause and the slides, so a check of anything
 * delayed has to follow a `wait`.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type ComponentProps, useState } from "react";
import { Animated, Text } from "react-native";
import { strings } from "@/texts/strings";
import { SearchBar } from "./SearchBar";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Inside `act`, so that state set by a timer is rendered before the next check.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

interface ScreenProps extends Pick<ComponentProps<typeof SearchBar>, "searchFunction" | "clearFunction"> {
  offset: Animated.Value;
  selectMode?: boolean;
}

function Screen({ offset, ...props }: ScreenProps) {
  const [searchMode, setSearchMode] = useState(false);
  return (
    <>
      <SearchBar
        searchMode={searchMode}
        toggleSearchMode={setSearchMode}
        scrollAnimationValue={offset}
        renderFiltersRow={() => <Text>filters</Text>}
        renderSelectRow={() => <Text>selection</Text>}
        {...props}
      />
      <Text>{searchMode ? "found" : "all"}</Text>
    </>
  );
}

/**
 * The props are made once and used again by `select`, so that the second render keeps the same
 * offset and mocks.
 */
function setUp() {
  const props = { searchFunction: jest.fn(), clearFunction: jest.fn(), offset: new Animated.Value(0) };
  const { rerender } = render(<Screen {...props} />);
  return {
    search: props.searchFunction,
    clear: props.clearFunction,
    input: screen.getByLabelText(strings.search),
    select: () => rerender(<Screen {...props} selectMode />),
    /** Returns whether the bar is visible afterwards. */
    scrollTo: (y: number) => {
      act(() => props.offset.setValue(y));
      wait(1000);
      // A hidden bar stays mounted but is `aria-hidden`, which makes the query skip it.
      return screen.queryByLabelText(strings.search) !== null;
    },
  };
}

test("searches when the typing pauses, from two letters on, or for one letter on submit", () => {
  const { search, input } = setUp();
  fireEvent.changeText(input, "m");
  wait(1000);
  expect(search).not.toHaveBeenCalled();
  // Submitting lifts the limit of two letters, but not the pause of 700 ms.
  fireEvent(input, "submitEditing");
  wait(700);
  expect(search.mock.calls).toEqual([["m", 1]]);

  // The second change restarts the pause: after both waits 1200 ms have passed since "mu", but
  // only 600 since "mug".
  fireEvent.changeText(input, "mu");
  wait(600);
  fireEvent.changeText(input, "mug");
  wait(600);
  expect(search).toHaveBeenCalledTimes(1);
  wait(100);
  expect(search).toHaveBeenLastCalledWith("mug", 1);

  // Emptying the field drops the waiting search for "lamp", so the count stays at two.
  fireEvent.changeText(input, "lamp");
  fireEvent.changeText(input, "");
  wait(1000);
  expect(search).toHaveBeenCalledTimes(2);
});

test("Cancel drops a search that hasn't started yet, and shows the filters again", () => {
  const { search, clear, input } = setUp();
  // Focus alone, such as by the Tab key, doesn't start the search mode.
  fireEvent(input, "focus");
  expect(screen.getByText("all")).toBeTruthy();
  fireEvent(input, "press");
  wait(1000);
  expect(screen.getByText("found")).toBeTruthy();
  expect(screen.queryByText("filters")).toBeNull();

  fireEvent.changeText(input, "mug");
  fireEvent.press(screen.getByText(strings.buttons.cancel));
  wait(1000);
  expect(search).not.toHaveBeenCalled();
  expect(clear).toHaveBeenCalledTimes(1);
  expect(input.props.value).toBe("");
  expect(screen.getByText("all")).toBeTruthy();
  expect(screen.getByText("filters")).toBeTruthy();
});

test("hides after scrolling down by 200, and comes back after scrolling up by 200, or for a selection", () => {
  const { scrollTo, select } = setUp();
  // 250 hides the bar and becomes the new reference. 100 is only 150 away from it, while 40 is 210
  // away and shows the bar.
  expect([150, 250, 100, 40].map(scrollTo)).toEqual([true, false, false, true]);
  expect(scrollTo(300)).toBe(false);
  select();
  // The selection pins the bar, so another 600 downwards don't hide it.
  expect(scrollTo(900)).toBe(true);
  expect(screen.getByText("selection")).toBeTruthy();
});
