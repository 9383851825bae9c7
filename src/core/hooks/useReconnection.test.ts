import { act, renderHook } from "@testing-library/react-native";
import { connection } from "../requests/connection";
import { useReconnection } from "./useReconnection";

test("a load that keeps failing while other requests succeed is retried less and less often", () => {
  jest.useFakeTimers();
  const load = jest.fn();
  let isLoading = false;
  const { rerender } = renderHook((isOffline: boolean) => useReconnection(isOffline, load, isLoading), {
    initialProps: true,
  });
  const triesIn = (seconds: number) => {
    load.mockClear();
    for (let second = 0; second < seconds; second++) {
      act(connection.noteReached);
      act(() => jest.advanceTimersByTime(1000));
    }
    return load.mock.calls.length;
  };
  expect(triesIn(1)).toBe(1);
  expect(triesIn(60)).toBeLessThan(7);
  isLoading = true;
  rerender(true);
  expect(triesIn(100)).toBe(0);
  isLoading = false;

  rerender(false);
  act(() => jest.advanceTimersByTime(10_000));
  rerender(true);
  expect(triesIn(1)).toBe(1);
});
