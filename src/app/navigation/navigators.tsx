import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationState,
  type ParamListBase,
  StackRouter,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from "@react-navigation/native";
import { type ComponentType, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { BarOfTabs } from "@/kit/header/TabBar";
import { clipped } from "@/theme/clipped";
import { frameScreen, type ScreenOptions } from "./ScreenFrame";

/** What declares a route, and what holds several: with another `navigationKey` they begin afresh. */
export const {
  Screen,
  Group,
}: Record<"Screen" | "Group", ComponentType<Record<string, unknown>>> = createNavigatorFactory(View)();

type Navigator = Pick<
  DefaultNavigatorOptions<ParamListBase, undefined, NavigationState, ScreenOptions, EventMapBase, unknown>,
  "children" | "initialRouteName" | "screenOptions"
>;

/** Screens above each other. Those below the newest stay as they are, so that their lists need not be laid out again. */
export function StackNavigator(given: Navigator) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, { ...given, screenLayout: frameScreen });
  return render(<View style={styles.screens}>{state.routes.map(({ key }) => descriptors[key]?.render())}</View>);
}

interface Tabs extends Navigator, Pick<TabRouterOptions, "backBehavior"> {
  bar: (tabs: BarOfTabs) => ReactNode;
  isBarBelow?: boolean;
}

/** Screens beside each other, of which a bar shows one. Each is made when it is first shown, and stays. */
export function TabNavigator({ bar, isBarBelow, ...given }: Tabs) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(TabRouter, {
    ...given,
    screenLayout: frameScreen,
  });
  const shown = state.routes[state.index]?.name ?? "";
  const [made, setMade] = useState([shown]);
  if (!made.includes(shown)) setMade([...made, shown]);
  return render(
    <View style={styles.screens}>
      {!isBarBelow && bar({ state, descriptors, navigation })}
      <View style={styles.beside}>
        {state.routes.map(
          ({ key, name }) =>
            made.includes(name) && (
              <Tab key={key} isShown={name === shown}>
                {descriptors[key]?.render()}
              </Tab>
            ),
        )}
      </View>
      {isBarBelow && bar({ state, descriptors, navigation })}
    </View>,
  );
}

const Tab = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <View style={[styles.tab, !isShown && styles.away]}>{children}</View>
);

const styles = StyleSheet.create({
  screens: { flex: 1, ...clipped },
  beside: { flex: 1 },
  tab: StyleSheet.absoluteFill,
  away: { opacity: 0, zIndex: -1 },
});
