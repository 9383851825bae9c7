import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef, useState } from "react";
import { Animated, BackHandler, Text } from "react-native";
import { OverlayHost } from "../overlays/OverlayHost";
import { type InSheet, type SheetHandle, withAnimation } from "./withAnimation";

/** Ends the running animation. Starting another one stops it unfinished. */
let endSlide = () => {};

beforeEach(() => {
  jest.spyOn(Animated, "timing").mockImplementation(() => {
    let end: Animated.EndCallback | undefined;
    const finish = (finished: boolean) => {
      end?.({ finished });
      end = undefined;
    };
    return {
      start: (callback?: Animated.EndCallback) => {
        end = callback;
        endSlide = () => act(() => finish(true));
      },
      stop: () => finish(false),
      reset: () => {},
    };
  });
});
afterEach(() => jest.restoreAllMocks());

let closeModal = () => {};

function Content({ data, closeModal: close, label }: InSheet<string> & { label: string }) {
  "use no memo";
  const [presses, setPresses] = useState(0);
  closeModal = close;
  if (data === "broken") throw new Error("Can't be drawn");
  return <Text onPress={() => setPresses(presses + 1)}>{`${label} ${data} ${presses}`}</Text>;
}

const Sheet = withAnimation(Content, ({ data }) => `about ${data}`);

function setUp() {
  const sheet = createRef<SheetHandle<string>>();
  const toggle = jest.fn();
  render(
    <OverlayHost>
      <Text>app</Text>
      <Sheet ref={sheet} label="sheet" toggleSwipeableLayout={toggle} />
    </OverlayHost>,
  );
  return {
    toggle,
    show: (data: string) => act(() => sheet.current?.show(data)),
    close: () => act(() => closeModal()),
    tapBackdrop: () => fireEvent.press(screen.getByTestId("backdrop", { includeHiddenElements: true })),
  };
}

test("hides the app while it is open, and has new state at each opening", () => {
  const { show, close } = setUp();
  show("a");
  endSlide();
  screen.getByLabelText("about a");
  fireEvent.press(screen.getByText("sheet a 0"));
  screen.getByText("sheet a 1");
  expect(screen.queryByText("app", { includeHiddenElements: false })).toBeNull();

  close();
  screen.getByText("sheet a 1");
  endSlide();
  expect(screen.queryByText(/sheet/)).toBeNull();
  screen.getByText("app", { includeHiddenElements: false });

  show("b");
  screen.getByText("sheet b 0");
});

test("calls `toggleSwipeableLayout` once for each opening and closing", () => {
  const { show, tapBackdrop, toggle } = setUp();
  show("a");
  show("b");
  screen.getByText("sheet b 0");
  expect(toggle).toHaveBeenCalledTimes(1);

  tapBackdrop();
  tapBackdrop();
  expect(toggle).toHaveBeenCalledTimes(2);
  endSlide();
  expect(toggle).toHaveBeenCalledTimes(2);
});

test("opening it again while it closes keeps it open, and an old `closeModal` can't close it", () => {
  const { show, close, toggle } = setUp();
  show("a");
  const closeFirst = closeModal;
  close();
  show("b");
  endSlide();
  act(closeFirst);
  endSlide();
  screen.getByText("sheet b 0");
  expect(toggle).toHaveBeenCalledTimes(3);
});

test("a sheet that fails to render closes, and can be opened again", () => {
  jest.spyOn(console, "error").mockImplementation();
  const { show, toggle } = setUp();
  show("broken");
  expect(screen.queryByTestId("backdrop", { includeHiddenElements: true })).toBeNull();
  screen.getByText("app", { includeHiddenElements: false });
  expect(toggle).toHaveBeenCalledTimes(2);
  show("b");
  screen.getByText("sheet b 0");
});

test("handles the back button only while it is open", () => {
  const { show } = setUp();
  const handlers: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  jest.spyOn(BackHandler, "addEventListener").mockImplementation((_, handler) => {
    handlers.push(handler);
    return { remove: () => handlers.pop() };
  });
  show("a");
  endSlide();
  act(() => expect(handlers.at(-1)?.({} as never)).toBe(true));
  endSlide();
  expect(screen.queryByText(/sheet/)).toBeNull();
  expect(handlers).toEqual([]);
});
