import { StyleSheet, View } from "react-native";
import type { Collection } from "@/data/catalogue/collection";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface Props {
  collections: Collection[];
  /** Left out if the user may not change the categories. */
  onRemove?: (collection: Collection) => void;
  /** The tree of all categories follows: adds its title. */
  hasTree: boolean;
}

export const PickedCollections = ({ collections, onRemove, hasTree }: Props) => (
  <View>
    <Title text={strings.selected} />
    {collections.map((collection) => (
      <View key={collection.id} style={styles.row}>
        <CustomText style={styles.title}>{collection.title}</CustomText>
        {onRemove && (
          <NativeTouchable
            onPress={() => onRemove(collection)}
            accessibilityLabel={spokenName(strings.buttons.delete, collection.title)}
            hitSlop={10}
          >
            <TarveloIcon name="close" size={24} color={colors.secondaryText} />
          </NativeTouchable>
        )}
      </View>
    ))}
    {hasTree && <Title text={strings.allFilters} />}
  </View>
);

const Title = ({ text }: { text: string }) => (
  <CustomText type="h4" accessibilityRole="header" style={styles.heading}>
    {text}
  </CustomText>
);

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 8 },
  row: { minHeight: 48, flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16 },
  title: { flex: 1, paddingVertical: 12 },
});
