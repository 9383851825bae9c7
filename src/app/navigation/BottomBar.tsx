import { StackActions } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Platform, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useTypeSelector } from "@/core/state";
import { unreadCountSelector } from "@/data/account/notifications";
import type { TarveloIconName } from "@/kit/basics/TarveloIcon";
import type { BarOfTabs } from "@/kit/header/TabBar";
import { TabBarLabel } from "@/kit/header/TabBarLabel";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { baseColors, redesignColors } from "@/theme/palettes";
import { BOTTOM_TAB_HEIGHT } from "@/theme/sizes";
import { hasUnreadMessages } from "./unread";

const areas: { label: string; icon: TarveloIconName }[] = [
  { label: strings.home, icon: "house" },
  { label: strings.orders, icon: "cart-2" },
  { label: strings.products, icon: "product" },
  { label: strings.analytics, icon: "chart-line-up" },
  { label: strings.dialogs, icon: "cat-comments" },
];

/** The tabs of the app's areas. */
export function BottomBar({ state, navigation }: Omit<BarOfTabs, "descriptors">) {
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const news: Partial<Record<TarveloIconName, boolean>> = {
    house: useTypeSelector((store) => unreadCountSelector(store) > 0),
    "cat-comments": useTypeSelector(hasUnreadMessages),
  };
  const isTyping = usePhoneKeyboard();
  const inFront = state.index;

  const press = useStableCallback((index: number) => {
    const route = state.routes[index];
    if (!route) return;
    if (index !== inFront) navigation.navigate(route.name, route.params);
    else if (route.state?.index) navigation.dispatch({ ...StackActions.popToTop(), target: route.state.key });
  });

  if (isTyping) return null;
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        { height: BOTTOM_TAB_HEIGHT + bottom, paddingBottom: bottom, paddingHorizontal: width < 360 ? 0 : 8 },
      ]}
    >
      {areas.map(({ label, icon }, index) => {
        const color = index === inFront ? baseColors.white : baseColors.gray_2;
        return (
          <NativeTouchable
            key={icon}
            onPress={() => press(index)}
            style={styles.area}
            accessibilityRole="tab"
            accessibilityState={{ selected: index === inFront }}
            accessibilityLabel={news[icon] ? `${label}, ${strings.spoken.unread}` : label}
          >
            <View style={styles.icon}>
              <TarveloIcon name={icon} size={24} color={color} style={{ marginTop: 4 }} />
              {news[icon] && <View style={styles.badge} />}
            </View>
            <TabBarLabel label={label} color={color} />
          </NativeTouchable>
        );
      })}
    </View>
  );
}

/** Whether the phone's keyboard is open. The bar would take room above it. */
function usePhoneKeyboard() {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (Platform.OS !== "web") return keyboard.onChange(setShown);
  }, []);
  return isShown;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    backgroundColor: baseColors.dark_blue,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: "rgb(216, 216, 216)",
  },
  area: { flex: 1, alignItems: "center", padding: 5 },
  icon: { width: 31, height: 28, alignItems: "center", justifyContent: "center" },
  badge: {
    position: "absolute",
    top: 2,
    right: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: redesignColors.badgeColor,
  },
});
