import type { ScreenNavigation } from ".";

/** For what closes or replaces a screen after an answer: while another one lies above, that would be closed instead. */
export function whenInSight(navigation: Pick<ScreenNavigation, "isFocused" | "addListener">, run: () => void) {
  if (navigation.isFocused()) return run();
  const stop = navigation.addListener("focus", () => {
    stop();
    run();
  });
}
