import { knowRoutes, navigate, navigateByText, navigationRef, type ScreenNavigation, type ScreenProps } from ".";

jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
jest.spyOn(navigationRef, "getRootState").mockReturnValue({ routes: [] } as never);
const opened = jest.spyOn(navigationRef, "dispatch").mockReturnValue();

const supplies = {
  name: "OrdersStack",
  params: { screen: "Lists", params: { screen: "Supplies", params: undefined }, initial: false },
};

test("the server can open any known route, and no others", () => {
  knowRoutes(() => ({ OrdersStack: { Order: {}, Lists: { topTabs: { Supplies: {} } } }, HomeStack: { Users: {} } }));
  expect([
    navigateByText("OrdersStack", "Order", { id: 7 }),
    navigateByText("HomeStack"),
    navigateByText("Users"),
    navigateByText("OrdersStack", "Supplies"),
    navigateByText("Supplies"),
    navigateByText("HomeStack", "Order"),
    navigateByText("Nowhere", "Order"),
    navigateByText("Nowhere"),
    navigateByText("HomeStack", "toString"),
  ]).toEqual([true, true, true, true, true, false, false, false, false]);
  expect(opened.mock.calls.map(([action]) => (action as { payload: unknown }).payload)).toEqual([
    { name: "OrdersStack", params: { screen: "Order", params: { id: 7 }, initial: false } },
    { name: "HomeStack", params: undefined },
    { name: "HomeStack", params: { screen: "Users", params: undefined, initial: false } },
    supplies,
    supplies,
  ]);
});

// For the type check only, never called: the line after each `@ts-expect-error` must not compile.
void function mistakes(navigation: ScreenNavigation, { route }: ScreenProps<"Order">) {
  navigate("Order", { id: 7 });
  navigate("OrdersStack", { screen: "Order", params: { id: 7 } });
  navigation.navigate("Users");
  // @ts-expect-error
  navigate("Ordr", { id: 7 });
  // @ts-expect-error
  navigate("Order");
  // @ts-expect-error
  navigate("Order", { id: "7" });
  // @ts-expect-error
  navigate("Order", { id: 7, nubmer: 5 });
  // @ts-expect-error
  navigate("HomeStack", { screen: "Order", params: { id: 7 } });
  // @ts-expect-error
  navigate("OrdersStack", { screen: "Order", params: { ids: 7 } });
  // @ts-expect-error
  navigation.push("Order", {});
  // @ts-expect-error
  navigation.replace("Users", { id: 7 });
  // @ts-expect-error
  navigation.reset({ index: 0, routes: [{ name: "Order", params: { id: "7" } }] });
  // @ts-expect-error: any param may be missing
  route.params.id.toFixed();
};
