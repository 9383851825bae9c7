import type { FlashListRef } from "@shopify/flash-list";
import { renderHook } from "@testing-library/react-native";
import { Platform } from "react-native";
import { useKeptPlace } from "./useKeptPlace";

const messages = (...ids: number[]) => ids.map((id) => ({ id }));

/** Messages are as high as their id says, under a header of 50. */
function openChat(start: { id: number }[]) {
  let shown = start;
  let offset = 0;
  const startOf = (index: number) => shown.slice(0, index).reduce((sum, { id }) => sum + id, 0);
  const list = {
    getFirstItemOffset: () => 50,
    getLayout: (index: number) => ({ y: startOf(index) }),
    computeVisibleIndices: () => ({
      startIndex: shown.findIndex(({ id }, index) => 50 + startOf(index) + id > offset),
    }),
    scrollToOffset: (to: { offset: number }) => {
      offset = to.offset;
    },
  } as unknown as FlashListRef<{ id: number }>;
  const { result, rerender } = renderHook((all: { id: number }[]) => useKeptPlace({ current: list }, all), {
    initialProps: start,
  });
  return {
    scroll(to: number) {
      offset = to;
      result.current.note(to);
    },
    /** The list has drawn other messages, and slipped. */
    change(next: { id: number }[]) {
      shown = next;
      rerender(next);
      offset += 7;
      result.current.settle();
      return offset;
    },
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, "OS", "web" as "ios");
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test("what is in sight stays where it is when messages come above and below", () => {
  const chat = openChat(messages(100, 101, 102));
  // 20 points of the second message are above the list.
  chat.scroll(50 + 100 + 20);
  expect(chat.change(messages(30, 40, 100, 101, 102, 103))).toBe(50 + 30 + 40 + 100 + 20);
  expect(chat.change(messages(20, 30, 40, 100, 101, 102, 103))).toBe(50 + 20 + 30 + 40 + 100 + 20);
});

test("without that message the list is left alone", () => {
  const chat = openChat(messages(100, 101, 102));
  chat.scroll(170);
  expect(chat.change(messages(200, 201))).toBe(177);
});
