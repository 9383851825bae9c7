import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useEffect } from "react";
import { Text } from "react-native";
import { Provider } from "react-redux";
import { strings } from "@/texts/strings";
import { store } from "../store";
import { BottomBar } from "./BottomBar";
import { Screen, StackNavigator, TabNavigator } from "./navigators";

const made: string[] = [];
const drawn: string[] = [];

const named = (name: string) => () => {
  useEffect(() => {
    made.push(name);
  }, []);
  drawn.push(name);
  return <Text>{name}</Text>;
};
const [Home, Orders, Order] = [named("Home"), named("Orders"), named("Order")];
const OrdersStack = () => (
  <StackNavigator>
    <Screen name="Orders" component={Orders} />
    <Screen name="Order" component={Order} />
  </StackNavigator>
);

const openApp = (initialRouteName: string) => {
  const ref = createNavigationContainerRef<Record<string, object | undefined>>();
  made.length = 0;
  render(
    <Provider store={store}>
      <NavigationContainer ref={ref}>
        <TabNavigator initialRouteName={initialRouteName} bar={(given) => <BottomBar {...given} />}>
          <Screen name="Home" component={Home} />
          <Screen name="OrdersStack" component={OrdersStack} />
        </TabNavigator>
      </NavigationContainer>
    </Provider>,
  );
  return ref;
};

test("tabs are mounted when first shown, opening a screen renders no other, and a press on the tab returns to its first screen", () => {
  const ref = openApp("OrdersStack");
  const press = (label: string) => fireEvent.press(screen.getByRole("tab", { name: label }));
  expect(made).toEqual(["Orders"]);

  drawn.length = 0;
  act(() => ref.navigate("Order"));
  expect(drawn).toEqual(["Order"]);

  press(strings.home);
  expect(ref.getCurrentRoute()?.name).toBe("Home");
  press(strings.orders);
  expect(ref.getCurrentRoute()?.name).toBe("Order");
  press(strings.orders);
  expect(ref.getCurrentRoute()?.name).toBe("Orders");
  expect(made).toEqual(["Orders", "Order", "Home"]);
});

test("the screen below the one that a notification opens is mounted when the user goes back to it", () => {
  const ref = openApp("Home");
  act(() => ref.navigate("OrdersStack", { screen: "Order", initial: false }));
  expect(made).toEqual(["Home", "Order"]);
  act(() => ref.goBack());
  expect(ref.getCurrentRoute()?.name).toBe("Orders");
  expect(made).toEqual(["Home", "Order", "Orders"]);
});
