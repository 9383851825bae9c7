/*
 * Leaves a screen of a real native stack in three ways and counts the runs of the `useReturn`
 * callback. The hook tells the ways apart by the type of the action that removes the screen, so
 * each case dispatches an action with its own type.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";
import { useReturn } from "./useReturn";

const run = jest.fn();
const Stack = createNativeStackNavigator<Record<"List" | "Card", undefined>>();
const List = () => null;
const Card = () => {
  useReturn(run);
  return null;
};

test.each([
  ["the back button", 1, (key: string) => ({ ...StackActions.pop(), type: "GO_BACK", source: key })],
  ["a swipe", 1, (key: string) => ({ ...StackActions.pop(), source: key })],
  ["a press on the tab", 0, () => StackActions.popToTop()],
])("leaving the screen by %s runs the callback %i times", (_, times, leaving) => {
  // The cases share the mock, so the calls of the previous case would count here.
  run.mockClear();
  const ref = createNavigationContainerRef<Record<string, undefined>>();
  render(
    <NavigationContainer ref={ref}>
      <Stack.Navigator>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Card" component={Card} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => ref.navigate("Card"));
  expect(run).not.toHaveBeenCalled();
  act(() => ref.dispatch(leaving(ref.getCurrentRoute()?.key ?? "")));
  // Shows that the screen was left in the tab case too, where no run is expected.
  expect(ref.getCurrentRoute()?.name).toBe("List");
  expect(run).toHaveBeenCalledTimes(times);
});
