/*
 * Checks when `useOnSight` runs its callback, with a hand-made navigation object instead of a
 * navigator. The test switches the focus itself, and a rerender with another number gives the hook
 * a new reason.
 */
import { NavigationContext } from "@react-navigation/native";
import { renderHook } from "@testing-library/react-native";
import { useOnSight } from "./useOnSight";

function openScreen(isFocused: boolean) {
  const listeners = new Map<string, () => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      // Keeps one listener per event. This is enough because React cleans up the old effect before
      // it runs the new one.
      listeners.set(event, listener);
      return () => listeners.delete(event);
    },
  };
  const run = jest.fn();
  const { rerender } = renderHook((reason: number) => useOnSight(run, reason), {
    initialProps: 0,
    wrapper: ({ children }) => <NavigationContext value={navigation as never}>{children}</NavigationContext>,
  });
  return {
    run,
    rerender,
    focus: (isIn: boolean) => {
      // Set before the listener is called, because the effect asks `isFocused()` again on each new
      // reason.
      isFocused = isIn;
      listeners.get(isIn ? "focus" : "blur")?.();
    },
  };
}

test("runs once on each focus, and on a new reason while the screen has the focus", () => {
  const { run, rerender, focus } = openScreen(true);
  // The navigator sends the event for the first focus as well.
  focus(true);
  expect(run).toHaveBeenCalledTimes(1);
  rerender(1);
  expect(run).toHaveBeenCalledTimes(2);
  focus(false);
  rerender(2);
  expect(run).toHaveBeenCalledTimes(2);
  focus(true);
  expect(run).toHaveBeenCalledTimes(3);
});
