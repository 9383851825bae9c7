import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
} from "@react-navigation/native";

/** The params of all routes, by route name. Each screen declares its own, so that a wrong name or param doesn't compile. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the screens
export interface Routes {}

export type RouteName = keyof Routes;

/** The arguments after a route's name: its params, which may be left out if none is required. */
type Given<Name extends RouteName, Options = never> =
  Partial<Routes[Name]> extends Routes[Name]
    ? [params?: Routes[Name], options?: Options]
    : [params: Routes[Name], options?: Options];

/** The params of a navigator's route: which screen opens in it. `initial: false` puts its first screen below that one. */
export type Inner<Name extends RouteName> = {
  [One in Name]: { screen: One; initial?: boolean } & (Partial<Routes[One]> extends Routes[One]
    ? { params?: Routes[One] }
    : { params: Routes[One] });
}[Name];

export interface Route<Params = object> {
  key: string;
  name: RouteName;
  /** Any of them may be missing: a notification opens a route with whatever params the server sends. */
  params: Partial<NonNullable<Params>>;
}

/** A screen's `navigation`, with the params of each route checked by its name. */
export interface ScreenNavigation<Params = object> {
  navigate<Name extends RouteName>(name: Name, ...given: Given<Name, { pop?: boolean; merge?: boolean }>): void;
  push<Name extends RouteName>(name: Name, ...given: Given<Name>): void;
  replace<Name extends RouteName>(name: Name, ...given: Given<Name>): void;
  reset(state: {
    index: number;
    routes: { [Name in RouteName]: { name: Name; params?: Routes[Name] } }[RouteName][];
  }): void;
  goBack(): void;
  popToTop(): void;
  canGoBack(): boolean;
  setParams(params: Route<Params>["params"]): void;
  isFocused(): boolean;
  addListener(event: string, listener: () => void): () => void;
}

/** The props of a header's components, on every route with these params. */
export interface HeaderProps<Params = object> {
  navigation: ScreenNavigation<Params>;
  route: Route<Params>;
}

/** The props of a screen, by the name of its route. */
export type ScreenProps<Name extends RouteName> = HeaderProps<Routes[Name]>;

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** Opens a route from outside the screens. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: Given<Name>) => open(name, params);

/** Opens a screen of a tab. Back returns from it to the current screen, even if that is in another tab. */
export function visit<Tab extends RouteName>(tab: Tab, place: NonNullable<Routes[Tab]> & { params?: object }) {
  const from = tabInFront();
  const onReturn = from && from !== tab ? () => open(from) : undefined;
  open(tab, { ...place, params: { ...place.params, onReturn } satisfies ReturnParams, initial: false });
}

export interface ReturnParams {
  /** Returns to the tab from which the screen was opened. */
  onReturn?: () => void;
}

type AnyState = NavigationState | PartialState<NavigationState>;

/** The state of the bottom bar, if it is in front. */
function bottomBar(state: AnyState | undefined = navigationRef.getRootState()): AnyState | undefined {
  const route = state?.routes[state.index ?? 0];
  return route && Object.hasOwn(routesOfTabs(), route.name) ? state : route?.state && bottomBar(route.state);
}

function tabInFront(): string | undefined {
  const bar = bottomBar();
  return bar?.routes[bar.index ?? 0]?.name;
}

/** Opens a route that the server names, alone or with its tab. Does nothing and returns false if there is no such route. */
export function navigateByText(name: string, screen?: string, params?: object): boolean {
  if (screen !== undefined) return openInTab(name, screen, params);
  const tabs = routesOfTabs();
  // Several tabs may hold the route: the one in front comes first.
  if (!Object.hasOwn(tabs, name))
    return [tabInFront() ?? "", ...Object.keys(tabs)].some((tab) => openInTab(tab, name, params));
  open(name, params);
  return true;
}

function openInTab(tab: string, screen: string, params?: object): boolean {
  const tabs = routesOfTabs();
  const routes = Object.hasOwn(tabs, tab) ? (tabs[tab] ?? {}) : {};
  const isOwn = Object.hasOwn(routes, screen);
  const holder = Object.keys(routes).find((route) => Object.hasOwn(routes[route]?.topTabs ?? {}, screen));
  if (isOwn) open(tab, { screen, params, initial: false });
  else if (holder) open(tab, { screen: holder, params: { screen, params }, initial: false });
  return isOwn || !!holder;
}

interface TabRoute {
  getComponent?: unknown;
  topTabs?: object;
  getId?(route: { params?: object }): string | undefined;
}

/** The routes of each tab of the bottom bar, by their names. */
type TabRoutes = Record<string, Record<string, TabRoute>>;
let routesOfTabs: () => TabRoutes = () => ({});

/** Called by the navigators, which `core` can't import. */
export function knowRoutes(routes: typeof routesOfTabs) {
  routesOfTabs = routes;
}

/** At the start the navigation container may not be ready yet: then one retry follows. */
function open(name: string, params?: object) {
  const run = () => {
    if (Object.hasOwn(routesOfTabs(), name)) uncoverTabs(() => openTab(name, params));
    else navigationRef.dispatch(CommonActions.navigate(name, params));
  };
  if (navigationRef.isReady()) run();
  else setTimeout(run, 400);
}

export interface UncoverParams {
  /** Runs once the screens above the bottom bar have closed. */
  onUncovered?: () => void;
}

/**
 * Closes the screens above the bottom bar, such as the text editor, and then runs the function. The screens ask about
 * unsaved typing first: after "Stay" the function never runs.
 */
function uncoverTabs(run: () => void) {
  const { index = 0, routes: [bar] = [] } = navigationRef.getRootState() ?? {};
  if (!bar || index === 0) return run();
  const params: UncoverParams = { onUncovered: run };
  navigationRef.dispatch(CommonActions.navigate(bar.name, params, { pop: true }));
}

/**
 * Opens a tab, and a screen in its stack. The stack goes back to its top tabs, and to a record's card that is already open.
 * The card keeps its other params, such as its edit mode.
 */
function openTab(tab: string, place?: { screen?: string; params?: object }) {
  const { screen, params } = place ?? {};
  const target = bottomBar()?.routes.find(({ name }) => name === tab)?.state?.key;
  if (!screen || !target) return navigationRef.dispatch(CommonActions.navigate(tab, place));

  const { topTabs, getId } = routesOfTabs()[tab]?.[screen] ?? {};
  const isSingle = !!topTabs || getId?.({ params }) !== undefined;
  // An earlier `visit` has set where Back leads. That no longer holds if the user comes from another tab.
  const noReturn: ReturnParams | undefined = tabInFront() === tab ? undefined : { onReturn: undefined };
  // The questions about unsaved typing then appear above the screens that they are about. The stack gets an action of its
  // own, since the params of a tab's route would close these screens without a question.
  navigationRef.dispatch(CommonActions.navigate(tab));
  navigationRef.dispatch({
    // Without an id, `navigate` would replace the record of an open card.
    ...(getId && !isSingle
      ? StackActions.push(screen, params)
      : CommonActions.navigate(screen, { ...noReturn, ...params }, { pop: isSingle, merge: isSingle })),
    target,
  });
}

/** The route in front. Undefined until the navigation container is ready, which logs an error if it is asked earlier. */
export const getCurrentRoute = () =>
  navigationRef.isReady() ? (navigationRef.getCurrentRoute() as Route<Record<string, unknown>> | undefined) : undefined;

/** Calls the listener when another screen comes to the front. Returns what removes the listener. */
export function onOtherScreen(listener: () => void) {
  const key = getCurrentRoute()?.key;
  return navigationRef.addListener("state", () => {
    if (getCurrentRoute()?.key !== key) listener();
  });
}
