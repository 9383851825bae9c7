import { act, renderHook } from "@testing-library/react-native";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { useVisibleActionButtonByScrolling } from "./useVisibleActionButtonByScrolling";

test("hides after 120 down and comes back after 120 up or at the top", () => {
  const { result } = renderHook(useVisibleActionButtonByScrolling);
  const visibleAt = (y: number) => {
    act(() => result.current[1]({ nativeEvent: { contentOffset: { y } } } as NativeSyntheticEvent<NativeScrollEvent>));
    return result.current[0];
  };
  expect([119, 120, 1, 0, 500, 381, 380].map((y) => [y, visibleAt(y)])).toEqual([
    [119, true],
    [120, false],
    [1, false],
    [0, true],
    [500, false],
    [381, false],
    [380, true],
  ]);
});
