import { Animated, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { HeaderTitle } from "@/kit/header/HeaderTitle";
import { MenuButton } from "@/kit/header/MenuButton";
import { headerShadow } from "@/kit/header/ShadowLine";
import { useSlide } from "@/kit/overlays/useSlide";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { browsedCollection } from "./ProductsScreen";
import { useCollectionMenu } from "./useCollectionMenu";

/** The header with the category's name. It collapses during a search, so that more rows fit. */
export function ProductsTopBar({ navigation, route }: ScreenProps<"ProductsInOrder">) {
  const { top } = useSafeAreaInsets();
  const { collectionId, title, searchMode, hideSettingsButton, supplementaryMode, choiseMode } = route.params;
  const collection = useTypeSelector((state) => browsedCollection(state, collectionId));
  const [menuOf] = useCollectionMenu({ navigation, route });
  const options = hideSettingsButton ? [] : menuOf(collection);
  const hasBack = collectionId !== undefined || supplementaryMode || choiseMode;

  const [closed] = useSlide(!!searchMode, { duration: 400, movesLayout: true });
  const opened = Animated.subtract(1, closed);

  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <Animated.View
        aria-hidden={searchMode}
        style={[
          styles.line,
          { height: Animated.multiply(opened, APPBAR_HEIGHT), opacity: opened, transform: [{ scaleY: opened }] },
        ]}
      >
        {hasBack ? <HeaderBackButton /> : <View style={styles.edge} />}
        <View style={styles.title}>
          <HeaderTitle title={collection?.title ?? title ?? strings.catalog} />
        </View>
        {options.length > 0 && <MenuButton options={options} iconName="dot" iconSize={28} />}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.screenBackground, ...headerShadow },
  line: { flexDirection: "row", alignItems: "center", overflow: "hidden" },
  edge: { width: 16 },
  title: { flex: 1 },
});
