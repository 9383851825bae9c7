import { CommonActions, createNavigationContainerRef } from "@react-navigation/native";

export interface Route<Params extends object = object> {
  key: string;
  name: string;
  /** Any of them may be missing: whoever opens a route decides what it is given. */
  params?: Partial<Params>;
}

/** What a screen is given. */
export interface ScreenProps<Params extends object = object> {
  navigation: ScreenNavigation<Params>;
  route: Route<Params>;
}

/** Routes are opened by name; each screen says itself which params it takes. */
export interface ScreenNavigation<Params extends object = object> {
  navigate(name: string, params?: object, options?: { pop?: boolean }): void;
  push(name: string, params?: object): void;
  replace(name: string, params?: object): void;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): void;
  goBack(): void;
  canGoBack(): boolean;
  setParams(params: Partial<Params>): void;
  isFocused(): boolean;
  addListener(event: string, listener: () => void): () => void;
}

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** Opens a route from anywhere. At start the navigators may need a moment, so a call that is too early is made once more. */
export function navigate(name: string, params?: object) {
  const open = () => navigationRef.dispatch(CommonActions.navigate(name, params));
  if (navigationRef.isReady()) open();
  else setTimeout(open, 400);
}

export const getCurrentRoute = () => navigationRef.getCurrentRoute() as Route | undefined;
