import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";
import { FILTERSBAR_HEIGHT } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";

/** The name of what a list shows, as a button that opens the other options. */
export function TabBarTypesTitle({ title, onPress }: { title: string; onPress: () => void }) {
  // Browsers drop a normal space at the end.
  const beforeIcon = `${title}\u00A0`;
  return (
    <NativeTouchable onPress={onPress} accessibilityLabel={title} style={styles.row}>
      <CustomText color="link" numberOfLines={1} allowFontScaling={false} style={styles.title}>
        {beforeIcon}
      </CustomText>
      <TarveloIcon name="caret-down-16px" size={18} color={colors.primary} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    height: FILTERSBAR_HEIGHT,
  },
  title: { flexShrink: 1, fontSize: 14 },
});
