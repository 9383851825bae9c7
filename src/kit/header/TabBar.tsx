import type { NavigationAction, ParamListBase, TabNavigationState } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { Keyboard, type LayoutRectangle, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isMotionReduced } from "@/platform/reducedMotion";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { HeaderIconButton } from "./HeaderIconButton";
import { HeaderTitle } from "./HeaderTitle";

export interface BarOfTabs {
  state: TabNavigationState<ParamListBase>;
  descriptors: Record<string, { options: { title?: string } }>;
  navigation: {
    navigate: (name: string, params?: object) => void;
    setParams: (params: object) => void;
    dispatch: (action: NavigationAction) => void;
  };
}

interface Props extends BarOfTabs {
  /** The names of the tabs that get a dot, because they have something unread. */
  badges?: Record<string, boolean>;
  /** There are chats to select. */
  canSelect?: boolean;
}

/** A row of tab titles instead of a header. The chats tab also has the button that starts selecting chats. */
export function TabBar({ state, descriptors, navigation, badges = {}, canSelect }: Props) {
  const { top } = useSafeAreaInsets();
  // Smaller titles, or the narrowest phones would cut off the last ones.
  const { width: windowWidth } = useWindowDimensions();
  const isNarrow = windowWidth < 350;
  const dialogs = state.routes.find(({ name }) => name === "Dialogs");
  const selectMode = !!(dialogs?.params as { selectMode?: boolean } | undefined)?.selectMode;

  const titles = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<number, LayoutRectangle>>>({});
  /** Centres a tab, so that its neighbours show that there are more. */
  const bringIntoSight = (index: number) => {
    const { x, width } = places.current[index] ?? {};
    if (x === undefined || width === undefined) return;
    titles.current?.scrollTo({ x: x + (width - windowWidth) / 2, animated: !isMotionReduced() });
  };
  useEffect(() => bringIntoSight(state.index), [state.index]);

  const press = (route: (typeof state.routes)[number], isFocused: boolean) => {
    if (Keyboard.isVisible()) {
      Keyboard.dismiss();
      return;
    }
    if (!isFocused) navigation.navigate(route.name);
  };

  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <ScrollView
        ref={titles}
        horizontal
        showsHorizontalScrollIndicator={false}
        overScrollMode="never"
        bounces={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.titles}
        accessibilityRole="tablist"
      >
        {state.routes.map((route, index) => {
          const isFocused = state.index === index;
          const { title = "" } = descriptors[route.key]?.options ?? {};
          const badge = badges[route.name];
          return (
            <View
              key={route.key}
              style={styles.tab}
              onLayout={({ nativeEvent: { layout } }) => {
                places.current[index] = layout;
                if (isFocused) bringIntoSight(index);
              }}
            >
              <NativeTouchable
                disabled={selectMode}
                onPress={() => press(route, isFocused)}
                style={styles.touchable}
                accessibilityRole="tab"
                accessibilityState={{ selected: isFocused, disabled: selectMode }}
                accessibilityLabel={badge ? `${title}, ${strings.spoken.unread}` : title}
              >
                <HeaderTitle
                  title={title}
                  type={isNarrow ? "body-medium" : "h4"}
                  accessibilityRole="text"
                  style={selectMode ? styles.resting : !isFocused && styles.unfocused}
                />
              </NativeTouchable>
              {badge && <View style={styles.badge} />}
            </View>
          );
        })}
      </ScrollView>
      {dialogs && state.index === 0 && canSelect && (
        <HeaderIconButton
          name={selectMode ? "close" : "pencil"}
          size={26}
          color={colors.filledButton}
          label={selectMode ? strings.buttons.cancel : strings.spoken.select}
          onPress={() => navigation.setParams({ selectMode: !selectMode })}
          style={styles.select}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    justifyContent: "space-between",
    alignItems: "center",
    backgroundColor: colors.screenBackground,
  },
  titles: { height: APPBAR_HEIGHT, paddingLeft: 10, alignItems: "center" },
  tab: { paddingHorizontal: 4 },
  touchable: { height: APPBAR_HEIGHT, paddingHorizontal: 2, justifyContent: "center" },
  unfocused: { color: colors.secondaryText },
  resting: { color: colors.switchThumbInactive },
  badge: {
    position: "absolute",
    top: 12,
    right: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.red,
    pointerEvents: "none",
  },
  select: { paddingLeft: 10, paddingRight: 16 },
});
