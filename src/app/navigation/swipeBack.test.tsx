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

/** Its header and what it shows have ways back of their own. */
function Card({ route }: { route: Route<{ isEdited: boolean; isSearched: boolean }> }) {
  useBack(route.params.isEdited ? jest.fn() : undefined);
  useBack(route.params.isSearched ? jest.fn() : undefined);
  return null;
}

/** Is never left by a swipe. */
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

/** Opens a screen of the area, as a notice does: what lies below wasn't seen yet. */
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

/** Plays an iPhone whose finger leads the area away. It asks nobody: only what it was told before counts. */
function swipe(): "not begun" | "held" | "gone" {
  const { gestureEnabled, preventNativeDismiss, onNativeDismissCancelled, onDismissed } = propsOf("Area");
  if (gestureEnabled === false) return "not begun";
  beginSwipe();
  act(() => (preventNativeDismiss ? onNativeDismissCancelled : onDismissed)({ nativeEvent: { dismissCount: 1 } }));
  return preventNativeDismiss ? "held" : "gone";
}

const answer = (place: number) => act(async () => jest.mocked(alert).mock.lastCall?.[2]?.[place]?.onPress?.());

test("what a notice left unseen below its screen is drawn as soon as the finger moves", () => {
  const { shown } = openApp("Card");
  const list = () => screen.queryByText("List", { includeHiddenElements: true });
  expect(list()).toBeNull();
  beginSwipe();
  expect(list()).not.toBeNull();
  expect(swipe()).toBe("gone");
  expect(shown()).toBe("List");
});

test("a swipe takes unsaved typing only from who wants to leave it", async () => {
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

test("the end of a save waits for the answer to an open question, which stands over no other screen", async () => {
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

test("typing that was taken back holds no swipe", () => {
  openApp("Form");
  for (const name of ["Anne", "Anna"]) fireEvent.changeText(screen.getByLabelText("Name"), name);
  expect(swipe()).toBe("gone");
});

test.each([
  ["Card", "gone"],
  ["Draft", "not begun"],
])("no swipe begins before the last of a screen's own ways back has ended: %s is then %s", (name, atLast) => {
  const { ref } = openApp(name, { isEdited: true, isSearched: true });
  const end = (way: string) => act(() => ref.dispatch(CommonActions.setParams({ [way]: false })));
  expect(swipe()).toBe("not begun");
  end("isSearched");
  expect(swipe()).toBe("not begun");
  end("isEdited");
  expect(swipe()).toBe(atLast);
});
