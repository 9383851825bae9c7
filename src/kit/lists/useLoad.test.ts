import { renderHook } from "@testing-library/react-native";
import { useLoad } from "./useLoad";

jest.mock("@/core/state", () => ({ useAppDispatch: () => () => new Promise(() => {}) }));

test("a card that a notice opens without an id waits like any other", () => {
  const { result } = renderHook(() => useLoad(() => async () => undefined, Number(undefined)));
  expect(result.current.refreshing).toBe(true);
});
