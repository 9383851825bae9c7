import { StyleSheet } from "react-native";
import type { Collection } from "@/data/catalogue/collection";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";

interface Props {
  collection: Collection;
  onPress: (collection: Collection) => void;
  onLongPress: (collection: Collection) => void;
}

export const CollectionRow = ({ collection, onPress, onLongPress }: Props) => (
  <NativeTouchable onPress={() => onPress(collection)} onLongPress={() => onLongPress(collection)} style={styles.row}>
    <CustomText color={collection.is_hidden ? "secondaryText" : "text"} style={styles.title}>
      {collection.title}
    </CustomText>
    <TarveloIcon
      name="menu-right"
      size={24}
      color={collection.is_hidden ? colors.secondaryText : colors.primary}
      style={styles.arrow}
    />
  </NativeTouchable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  title: { flex: 1 },
  // The glyph has empty space at its right.
  arrow: { right: -6 },
});
