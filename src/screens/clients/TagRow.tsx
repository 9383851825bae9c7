import { StyleSheet, View } from "react-native";
import type { ClientTag } from "@/data/clients/clientTags";
import { Tag } from "@/kit/sharedComponentsIndex";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";

interface TagRowProps {
  tag: ClientTag;
  isSelected: boolean;
  onPress: (id: ClientTag["id"]) => void;
}

/** A row with one of the store's tags, which a press selects. */
export const TagRow = ({ tag: { id, text, color }, isSelected, onPress }: TagRowProps) => (
  <NativeTouchable
    onPress={() => onPress(id)}
    accessibilityRole="checkbox"
    accessibilityLabel={text}
    accessibilityState={{ checked: isSelected }}
    style={styles.row}
  >
    <View style={styles.tag}>
      <Tag text={text} color={color} />
    </View>
    <View style={[styles.ring, isSelected && styles.selected]}>
      {isSelected && <TarveloIcon name="check" size={16} color={colors.white} />}
    </View>
  </NativeTouchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 48, paddingHorizontal: 16 },
  tag: { flex: 1 },
  ring: {
    width: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.chevron,
  },
  selected: { borderColor: colors.primary, backgroundColor: colors.primary },
});
