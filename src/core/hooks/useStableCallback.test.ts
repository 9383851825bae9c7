import { renderHook } from "@testing-library/react-native";
import { useStableCallback } from "./useStableCallback";

test("stays the same function and runs the latest one given", () => {
  const { result, rerender } = renderHook(useStableCallback<[number], number>, {
    initialProps: (value: number) => value + 1,
  });
  const first = result.current;
  expect(first(1)).toBe(2);

  rerender((value) => value * 10);
  expect(result.current).toBe(first);
  expect(first(1)).toBe(10);

  rerender(undefined as never);
  expect(first(1)).toBeUndefined();
});
