import { act, renderHook } from "@testing-library/react-native";
import { noteReturn } from "@/core/navigation/returns";
import { useFreshRows } from "./useFreshRows";

test("after a return the rows load again, for who has scrolled once they are back at the top", () => {
  const load = jest.fn();
  const { result } = renderHook(() => useFreshRows(load));
  expect(load).not.toHaveBeenCalled();
  act(noteReturn);
  expect(load).toHaveBeenCalledTimes(1);

  act(() => result.current(300));
  act(noteReturn);
  act(() => result.current(20));
  expect(load).toHaveBeenCalledTimes(1);
  act(() => result.current(0));
  act(() => result.current(0));
  expect(load).toHaveBeenCalledTimes(2);
});
