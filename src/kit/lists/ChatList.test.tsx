/*
 * Renders ChatList under fake timers and checks when it asks for older messages: on reaching the
 * oldest one, while the content is too short, and on a press on the repeat button.
 */
import "../../../scripts/jestPhone";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { strings } from "@/texts/strings";
import { ChatList } from "./ChatList";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Passes 800 ms in four steps, each in its own act, so that timers set by one step's renders can
 * run in the next.
 */
const rest = async () => {
  for (let step = 0; step < 4; step++) await act(() => jest.advanceTimersByTimeAsync(200));
};

async function open(count: number, older?: "failed") {
  const loadOlder = jest.fn();
  const messages = Array.from({ length: count }, (_, index) => ({ id: index + 1 }));
  render(
    <ChatList
      messages={messages}
      renderItem={({ id }) => <Text>{`Message ${id}`}</Text>}
      loadOlder={loadOlder}
      older={older}
      footer={<Text>End</Text>}
    />,
  );
  await rest();
  return loadOlder;
}

test("a chat opens at its newest message, and loads older ones when the oldest is scrolled into view", async () => {
  const loadOlder = await open(60);
  expect(screen.queryByText("Message 1")).toBeNull();
  expect(loadOlder).not.toHaveBeenCalled();

  // Events bubble from the footer up to the list. The sizes pretend 60 rows of 64, so 3840 in a
  // window of 844; loading starts within half a window, 422, of the top, which 2000 is not.
  const scroll = async (y: number) => {
    const sizes = { contentSize: { width: 390, height: 60 * 64 }, layoutMeasurement: { width: 390, height: 844 } };
    fireEvent.scroll(screen.getByText("End"), { nativeEvent: { contentOffset: { x: 0, y }, ...sizes } });
    await rest();
  };
  await scroll(2000);
  expect(loadOlder).not.toHaveBeenCalled();
  await scroll(0);
  expect(screen.getByText("Message 1")).toBeTruthy();
  expect(loadOlder).toHaveBeenCalled();
});

test("older messages load by themselves until the screen is full, and a failed load can be repeated", async () => {
  const loadOlder = await open(3, "failed");
  expect(loadOlder).toHaveBeenCalled();

  loadOlder.mockClear();
  // Pretends that three more rows came: 6 * 64 = 384 doesn't fill the screen, so the list asks
  // again.
  fireEvent(screen.getByText("End"), "contentSizeChange", 390, 6 * 64);
  expect(loadOlder).toHaveBeenCalled();

  loadOlder.mockClear();
  fireEvent.press(screen.getByText(strings.buttons.repeat));
  expect(loadOlder).toHaveBeenCalled();
});
