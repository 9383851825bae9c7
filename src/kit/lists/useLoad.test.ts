import { act, renderHook } from "@testing-library/react-native";
import { noteOutdated } from "@/core/requests/outdated";
import { useLoad } from "./useLoad";

jest.mock("@/core/state", () => ({ useAppDispatch: () => (load: () => unknown) => load() }));

test("a card that a notification opens without an id shows that it loads", () => {
  const { result } = renderHook(() => useLoad(() => () => new Promise(() => {}), Number(undefined)));
  expect(result.current.refreshing).toBe(true);
});

test("news during a load cause one more load after it", async () => {
  jest.useFakeTimers();
  const answers: ((text: string) => void)[] = [];
  const load = () => () => new Promise<string>((resolve) => answers.push(resolve));
  const { result } = renderHook(() => useLoad(load));
  await act(() => jest.advanceTimersByTimeAsync(100));
  act(() => result.current.refreshQuietly());
  for (let news = 0; news < 2; news++) {
    act(noteOutdated);
    act(() => result.current.refreshQuietly());
  }
  await act(async () => answers[0]?.("Not paid"));
  await act(async () => answers[1]?.("Paid"));
  expect([result.current.answer, answers.length]).toEqual(["Paid", 2]);
});
