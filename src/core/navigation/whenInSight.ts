import type { ScreenNavigation } from ".";

/** Runs once the screen has the focus. `goBack` and `replace` after an answer would otherwise close the screen above it. */
export function whenInSight(navigation: Pick<ScreenNavigation, "isFocused" | "addListener">, run: () => void) {
  if (navigation.isFocused()) return run();
  const stop = navigation.addListener("focus", () => {
    stop();
    run();
  });
}
