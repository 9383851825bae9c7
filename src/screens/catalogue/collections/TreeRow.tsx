import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { Collection } from "@/data/catalogue/collection";
import type { TreeRow as Row } from "@/data/catalogue/collections";
import { CheckBox, CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";

interface Props extends Row {
  isPicked: boolean;
  isLoading: boolean;
  /** Loads and shows its subcategories. */
  onPress: (collection: Collection) => void;
  onPick: (collection: Collection) => void;
}

export const TreeRow = ({ collection, level, hasMore, isPicked, isLoading, onPress, onPick }: Props) => (
  <View style={[styles.row, { paddingLeft: 4 + 12 * level }]}>
    <NativeTouchable
      onPress={() => onPress(collection)}
      accessibilityState={{ expanded: !hasMore, busy: isLoading }}
      style={styles.name}
    >
      <TarveloIcon
        name={hasMore ? "folder" : "folder-check"}
        size={24}
        color={hasMore ? colors.primary : colors.secondaryText}
      />
      <CustomText color={collection.is_hidden ? "secondaryText" : "text"} style={styles.title}>
        {collection.title}
      </CustomText>
      {isLoading && <ActivityIndicator size="small" color={colors.loader} />}
    </NativeTouchable>
    <CheckBox value={isPicked} onChange={() => onPick(collection)} label={collection.title} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  name: { flex: 1, minHeight: 48, flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flexShrink: 1, paddingVertical: 12 },
});
