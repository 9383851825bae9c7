import { renderHook } from "@testing-library/react-native";
import { usePrevious } from "./usePrevious";

test("gives the value of the render just before, changed or not", () => {
  const { result, rerender } = renderHook(usePrevious<string>, { initialProps: "a" });
  const seen = [result.current];
  for (const value of ["b", "b", "c"]) {
    rerender(value);
    seen.push(result.current);
  }
  expect(seen).toEqual([undefined, "a", "b", "b"]);
});
