import "../../scripts/jestPhone";
import { format } from "node:util";
import { CommonActions, type NavigationState, type PartialState, StackActions } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import axios from "axios";
import type { ComponentType } from "react";
import { AppRegistry } from "react-native";
import type { ReactTestRendererJSON } from "react-test-renderer";
import { navigationRef } from "@/core/navigation";
import { crashes } from "@/platform/crashes";
import { strings } from "@/texts/strings";
import { state } from "../../demo/base/state";
import { askDemoServices } from "../../scripts/demoStore";
import { sampleParams } from "./sampleParams";

/** The errors, each with the path of the route where it first appeared. */
const faults: Record<string, string> = {};
let place = "";
const noteFault = (...fault: unknown[]) => {
  faults[format(...fault).slice(0, 1000)] ??= place;
};

let unanswered = 0;

beforeAll(() => {
  jest.useFakeTimers();
  jest.spyOn(console, "error").mockImplementation(noteFault);
  // React Navigation warns of functions in params, which this app uses on purpose.
  jest.spyOn(console, "warn").mockImplementation();
  jest.mocked(crashes.record).mockImplementation(noteFault);
  axios.defaults.adapter = async (config) => {
    unanswered++;
    try {
      return await askDemoServices(config);
    } catch (error) {
      noteFault("%s was refused", config.url);
      throw error;
    } finally {
      unanswered--;
    }
  };
});

/** Runs as an iPhone and as an Android phone, see jest.config.js. */
test("every screen of the app opens", async () => {
  const { mugs, lamps } = state.stores;
  if (!mugs || !lamps) throw new Error("The demo services have no such stores");
  Object.assign(lamps.account, { account_activated: false, created_at: new Date().toISOString() });
  const paramsOf: Record<string, object | undefined> = sampleParams(mugs);
  // A route that is left at the end is declared, but in no navigator.
  const unopened = new Set(Object.keys(paramsOf));

  async function openRoutes(navigator = navigationRef.getRootState()?.key, path = "") {
    for (const name of stateOf(navigator).routeNames) {
      place = `${path}/${name}`;
      unopened.delete(name);
      await open({ ...CommonActions.navigate(name, paramsOf[name]), target: navigator });
      checkTexts(screen.toJSON());
      const { type, index, routes } = stateOf(navigator);
      const inside = routes[index]?.state?.key;
      if (inside) await openRoutes(inside, place);
      if (type === "stack" && index > 0) go({ ...StackActions.popToTop(), target: navigator });
    }
  }

  const register = jest.spyOn(AppRegistry, "registerComponent");
  require("../../index");
  const App = register.mock.lastCall?.[1]() as ComponentType;
  render(<App />);
  await rest();

  press("Log in");
  await rest();
  fireEvent.changeText(screen.getByLabelText(/^Phone or email/), "vera@staff.example");
  press("Get the code");
  await rest();
  fireEvent.changeText(screen.getByLabelText(/^Enter the code/), "12345");
  await rest();
  await openRoutes();

  await open(CommonActions.navigate("Accounts", paramsOf.Accounts));
  press("Lamps");
  await rest();
  await openRoutes();

  await open(CommonActions.navigate("Accounts", paramsOf.Accounts));
  press("Mugs");
  await rest();
  await openRoutes();

  expect(faults).toEqual({});
  expect([...unopened]).toEqual([]);
}, 300_000);

const press = (text: string) => fireEvent.press(screen.getByText(text));

type Action = Parameters<typeof navigationRef.dispatch>[0];
const go = (action: Action) => act(() => navigationRef.dispatch(action));
const open = async (action: Action) => {
  go(action);
  await rest();
};

/** Advances the time until all requests have been answered. */
async function rest() {
  do {
    for (let step = 0; step < 3; step++) await act(() => jest.advanceTimersByTimeAsync(200));
  } while (unanswered > 0);
}

function stateOf(navigator?: string): NavigationState {
  const find = (from?: NavigationState | PartialState<NavigationState>): NavigationState | undefined =>
    from?.key === navigator ? (from as NavigationState) : from?.routes.map((route) => find(route.state)).find(Boolean);
  const found = find(navigationRef.getRootState());
  if (!found) throw new Error(`${place} has closed its navigator`);
  return found;
}

type Drawn = ReactTestRendererJSON | string | null;

/** React Native throws on phones when a string isn't inside a Text. */
function checkTexts(drawn: Drawn | ReactTestRendererJSON[], parent = "") {
  if (typeof drawn === "string") {
    if (parent !== "Text") noteFault("'%s' stands in a %s", drawn, parent);
    if (drawn === strings.errors.screenFailed) noteFault(drawn);
  } else if (Array.isArray(drawn)) for (const one of drawn) checkTexts(one, parent);
  else for (const child of drawn?.children ?? []) checkTexts(child, drawn?.type);
}
