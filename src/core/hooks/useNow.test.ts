import { act, renderHook } from "@testing-library/react-native";
import { formatToDateTime } from "@/texts/format";
import { useNow, watchTime } from "./useNow";

test("today's time becomes a date after midnight, and nothing renders before", () => {
  jest.useFakeTimers({ now: new Date(2030, 4, 1, 23, 50) });
  const stop = watchTime();
  const renders = jest.fn();
  const { result } = renderHook(() => {
    renders();
    return useNow(() => formatToDateTime(new Date(2030, 4, 1, 7, 18), true));
  });
  act(() => jest.advanceTimersByTime(9 * 60_000));
  expect(result.current).toBe("07:18");
  expect(renders).toHaveBeenCalledTimes(1);

  act(() => jest.advanceTimersByTime(2 * 60_000));
  expect(result.current).toBe("01.05 07:18");
  stop();
});
