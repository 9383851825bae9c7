import { createNavigatorFactory, StackRouter, TabRouter, useNavigationBuilder } from "@react-navigation/native";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { clipped } from "@/theme/clipped";
import { frameScreen } from "./ScreenFrame";

// The phones' navigators hide screens with `display: none`, which resets the scroll positions in browsers.

type Phone = typeof import("./navigators");

export const { Screen, Group }: Pick<Phone, "Screen" | "Group"> = createNavigatorFactory(View)();

/** Covered screens stay in the layout, so that their lists needn't be measured again. */
export const StackNavigator: Phone["StackNavigator"] = (given) => {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, { ...given, screenLayout: frameScreen });
  return render(<View style={styles.screens}>{state.routes.map(({ key }) => descriptors[key]?.render())}</View>);
};

export const TabNavigator: Phone["TabNavigator"] = ({ bar, isBarBelow, ...given }) => {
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
};

const Tab = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <View style={[styles.tab, !isShown && styles.away]}>{children}</View>
);

const styles = StyleSheet.create({
  screens: { flex: 1, ...clipped },
  beside: { flex: 1 },
  tab: StyleSheet.absoluteFill,
  away: { opacity: 0, zIndex: -1 },
});
