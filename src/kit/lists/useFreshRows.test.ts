import { act, renderHook } from "@testing-library/react-native";
import { noteOutdated } from "@/core/requests/outdated";
import { useFreshRows } from "./useFreshRows";

test("after `noteOutdated` the rows load again; if the list is scrolled down, only when it is back at the top", () => {
  const load = jest.fn();
  const { result } = renderHook(() => useFreshRows(load));
  expect(load).not.toHaveBeenCalled();
  act(noteOutdated);
  expect(load).toHaveBeenCalledTimes(1);

  act(() => result.current(300));
  act(noteOutdated);
  act(() => result.current(20));
  expect(load).toHaveBeenCalledTimes(1);
  act(() => result.current(0));
  act(() => result.current(0));
  expect(load).toHaveBeenCalledTimes(2);
});
