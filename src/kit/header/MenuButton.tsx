import { useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { TarveloIconName } from "../basics/TarveloIcon";
import { MenuActionSheet, type MenuActionSheetHandle, type MenuOption } from "../sheets/MenuActionSheet";
import { HeaderIconButton, TOUCH_HEIGHT } from "./HeaderIconButton";

interface Props {
  options: MenuOption[];
  visibleBadge?: boolean;
  iconName?: TarveloIconName;
  iconSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A button with three dots, which opens a menu of commands. */
export function MenuButton({
  options,
  visibleBadge,
  iconName = "dot-horizon",
  iconSize = 32,
  containerStyle = styles.container,
}: Props) {
  const sheet = useRef<MenuActionSheetHandle>(null);
  return (
    <View style={containerStyle}>
      <HeaderIconButton
        name={iconName}
        size={iconSize}
        label={strings.spoken.menu}
        color={colors.filledButton}
        onPress={() => sheet.current?.show({ options })}
      />
      {visibleBadge && <View style={[styles.badge, { top: (TOUCH_HEIGHT - iconSize) / 2 - 3 }]} />}
      <MenuActionSheet ref={sheet} contentContainerStyle={{ paddingHorizontal: 0 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginHorizontal: 7 },
  badge: {
    position: "absolute",
    right: -3,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.red,
    pointerEvents: "none",
  },
});
