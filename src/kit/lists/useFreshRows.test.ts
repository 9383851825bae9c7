import { act, renderHook } from "@testing-library/react-native";
import { noteOutdated } from "@/core/requests/outdated";
import { useFreshRows } from "./useFreshRows";

test("after a return the rows load again, for who has scrolled once they are back at the top", () => {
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
