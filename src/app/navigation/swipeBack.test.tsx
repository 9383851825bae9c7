import { CommonActions, createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import type { Route } from "@/core/navigation";
import { useBack } from "@/core/navigation/useBack";
import { useNoSwipeBack } from "@/core/navigation/useNoSwipeBack";
import { FormInput } from "@/kit/forms/FormInput";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { alert } from "@/platform/alert";
import { Screen, StackNavigator, TabNavigator } from "./navigators";

jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));

const Lists = () => (
  <TabNavigator bar={() => null}>
    <Screen name="List" component={List} />
  </TabNavigator>
);
const List = () => <Text>List</Text>;

function Form() {
  const { control } = useRecordForm({ name: "Anna" }, { send: async () => {} });
  return <FormInput name="name" control={control} placeholder="Name" />;
}

/** A screen with two handlers of its own for Back. */
function Card({ route }: { route: Route<{ isEdited: boolean; isSearched: boolean }> }) {
  useBack(route.params.isEdited ? jest.fn() : undefined);
  useBack(route.params.isSearched ? jest.fn() : undefined);
  return null;
}

/** A screen that always disables the swipe back. */
function Draft(given: Parameters<typeof Card>[0]) {
  useNoSwipeBack();
  return <Card {...given} />;
}

const Area = () => (
  <StackNavigator>
    <Screen name="Form" component={Form} />
    <Screen name="Card" component={Card} />
    <Screen name="Draft" component={Draft} />
  </StackNavigator>
);

/** Opens a screen as a notification does: the screen below hasn't been rendered yet. */
function openApp(screenName: string, params: object = {}) {
  const ref = createNavigationContainerRef<Record<string, object | undefined>>();
  const area = { name: "Area", state: { routes: [{ name: screenName, params }] } };
  render(
    <NavigationContainer ref={ref} initialState={{ routes: [{ name: "Lists" }, area] }}>
      <StackNavigator>
        <Screen name="Lists" component={Lists} />
        <Screen name="Area" component={Area} />
      </StackNavigator>
    </NavigationContainer>,
  );
  return { ref, shown: () => ref.getCurrentRoute()?.name };
}

const propsOf = (name: string) =>
  screen.UNSAFE_root.find(({ type, props }) => String(type) === "RNSScreen" && props.screenId?.startsWith(name)).props;

const beginSwipe = () => act(() => propsOf("Lists").onWillAppear());

/** Plays a complete swipe back on an iPhone. iOS doesn't ask then: the options set before the swipe decide. */
function swipe(): "not begun" | "held" | "gone" {
  const { gestureEnabled, preventNativeDismiss, onNativeDismissCancelled, onDismissed } = propsOf("Area");
  if (gestureEnabled === false) return "not begun";
  beginSwipe();
  act(() => (preventNativeDismiss ? onNativeDismissCancelled : onDismissed)({ nativeEvent: { dismissCount: 1 } }));
  return preventNativeDismiss ? "held" : "gone";
}

const answer = (place: number) => act(async () => jest.mocked(alert).mock.lastCall?.[2]?.[place]?.onPress?.());

test("the unrendered screen below a notification's screen renders as soon as the swipe begins", () => {
  const { shown } = openApp("Card");
  const list = () => screen.queryByText("List", { includeHiddenElements: true });
  expect(list()).toBeNull();
  beginSwipe();
  expect(list()).not.toBeNull();
  expect(swipe()).toBe("gone");
  expect(shown()).toBe("List");
});

test("a swipe drops unsaved typing only after the user has agreed", async () => {
  const { shown } = openApp("Form");
  fireEvent.changeText(screen.getByLabelText("Name"), "Anne");
  expect(swipe()).toBe("held");
  await answer(0);
  expect(shown()).toBe("Form");
  expect(screen.getByLabelText("Name").props.value).toBe("Anne");

  expect(swipe()).toBe("held");
  await answer(1);
  expect(shown()).toBe("List");
});

test("with a question open, the end of a save closes the screen only after the answer", async () => {
  const { ref, shown } = openApp("Form");
  fireEvent.changeText(screen.getByLabelText("Name"), "Anne");
  const goBack = () => act(() => ref.goBack());
  goBack();
  fireEvent.changeText(screen.getByLabelText("Name"), "Anna");
  goBack();
  expect(shown()).toBe("Form");
  await answer(0);
  expect(shown()).toBe("List");
});

test("typing that was undone doesn't block the swipe", () => {
  openApp("Form");
  for (const name of ["Anne", "Anna"]) fireEvent.changeText(screen.getByLabelText("Name"), name);
  expect(swipe()).toBe("gone");
});

test.each([
  ["Card", "gone"],
  ["Draft", "not begun"],
])(
  "the swipe back is disabled until the last handler for Back is removed: after that the swipe on %s is %s",
  (name, atLast) => {
    const { ref } = openApp(name, { isEdited: true, isSearched: true });
    const end = (way: string) => act(() => ref.dispatch(CommonActions.setParams({ [way]: false })));
    expect(swipe()).toBe("not begun");
    end("isSearched");
    expect(swipe()).toBe("not begun");
    end("isEdited");
    expect(swipe()).toBe(atLast);
  },
);
