import { act, render, screen } from "@testing-library/react-native";
import { BackHandler, Text } from "react-native";
import { LoaderOverlay } from "./LoaderOverlay";
import { OverlayHost } from "./OverlayHost";

test("covers the app and blocks the back button until it closes", () => {
  const handlers: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  jest.spyOn(BackHandler, "addEventListener").mockImplementation((_, handler) => {
    handlers.push(handler);
    return { remove: () => handlers.pop() };
  });
  const draw = (opened: boolean) => (
    <OverlayHost>
      <Text>app</Text>
      <LoaderOverlay opened={opened} />
    </OverlayHost>
  );
  const app = () => screen.queryByText("app", { includeHiddenElements: false });

  const { rerender } = render(draw(true));
  expect(app()).toBeNull();
  act(() => expect(handlers.at(-1)?.({} as never)).toBe(true));
  expect(app()).toBeNull();

  rerender(draw(false));
  expect(app()).not.toBeNull();
  expect(handlers).toEqual([]);
});
