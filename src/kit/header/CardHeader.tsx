import { NavigationRouteContext } from "@react-navigation/native";
import { type ReactNode, use } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { LoaderOverlay } from "../overlays/LoaderOverlay";
import type { MenuOption } from "../sheets/MenuActionSheet";
import { HeaderBackButton } from "./HeaderBackButton";
import { HeaderTitle } from "./HeaderTitle";
import { MenuButton } from "./MenuButton";
import { headerShadow } from "./ShadowLine";

/** Set by `useRecord`. */
export interface LostParams {
  /** The record doesn't exist, or failed to load: the header offers nothing to do with it. */
  isLost?: boolean;
}

interface CardHeaderProps {
  title: string;
  /** A second line. */
  description?: string;
  /** Commands for the whole record. The button for them is hidden as long as there are none. */
  menu?: MenuOption[];
  /** One of the commands runs: the whole app is covered. */
  isBusy?: boolean;
  /** The edit button. */
  children?: ReactNode;
}

/** The header of a record's card, with a menu of commands. */
export function CardHeader({ title, description, menu, isBusy = false, children }: CardHeaderProps) {
  const { top } = useSafeAreaInsets();
  const params = use(NavigationRouteContext)?.params as LostParams | undefined;
  return (
    <View style={[styles.bar, { paddingTop: top, height: top + APPBAR_HEIGHT }]}>
      <HeaderBackButton />
      <View style={styles.title}>
        <HeaderTitle title={title} />
        {description && (
          <CustomText type="caption1" color="secondaryText" numberOfLines={1} allowFontScaling={false}>
            {description}
          </CustomText>
        )}
      </View>
      {menu?.some(({ isHidden }) => !isHidden) && !params?.isLost && <MenuButton options={menu} />}
      {children}
      <LoaderOverlay opened={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", backgroundColor: colors.screenBackground, ...headerShadow },
  title: { flex: 1 },
});
