import { act, render, screen } from "@testing-library/react-native";
import type { ComponentType } from "react";
import { AppRegistry, AppState, type AppStateStatus } from "react-native";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/push", () => jest.requireActual("@/platform/push.web"));
jest.mock("./App", () => {
  const { Text } = require("react-native");
  return { App: () => <Text>The app</Text> };
});

test("an app that a push has started in the background renders only once the user opens it, and then stays", () => {
  const listeners: ((state: never) => void)[] = [];
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    listeners.push(listener);
    return { remove: () => {} };
  });
  const change = (state: AppStateStatus) => {
    AppState.currentState = state;
    act(() => listeners.forEach((listener) => void listener(state as never)));
  };
  const register = jest.spyOn(AppRegistry, "registerComponent");
  AppState.currentState = "background";
  require("./start");
  const Root = register.mock.lastCall?.[1]() as ComponentType;
  render(<Root />);
  expect(screen.queryByText("The app")).toBeNull();
  change("active");
  expect(screen.queryByText("The app")).not.toBeNull();
  change("background");
  expect(screen.queryByText("The app")).not.toBeNull();
});
