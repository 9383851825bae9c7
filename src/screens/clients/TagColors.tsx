import { StyleSheet, View } from "react-native";
import { type TagColorKey, tagsColors } from "@/kit/basics/tagsColors";
import { NativeTouchable } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface TagColorsProps {
  selected: TagColorKey;
  onSelect: (color: TagColorKey) => void;
}

/** The colours that a tag can have, five to a row. */
export const TagColors = ({ selected, onSelect }: TagColorsProps) => (
  <View style={styles.colors}>
    {(Object.keys(tagsColors) as TagColorKey[]).map((color) => (
      <View key={color} style={styles.place}>
        <NativeTouchable
          onPress={() => onSelect(color)}
          accessibilityRole="radio"
          accessibilityLabel={strings.spoken.tagColors[color]}
          accessibilityState={{ checked: color === selected }}
          style={[styles.ring, color === selected && styles.selected]}
        >
          <View style={[styles.circle, { backgroundColor: tagsColors[color] }]} />
        </NativeTouchable>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  colors: { flexDirection: "row", flexWrap: "wrap" },
  place: { width: "20%", alignItems: "center", paddingVertical: 4 },
  ring: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: 24,
    borderColor: colors.white,
  },
  selected: { borderColor: colors.chevron },
  circle: { width: 36, height: 36, borderRadius: 18 },
});
