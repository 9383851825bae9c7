import { StyleSheet, View } from "react-native";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** Offers to create a tag with the searched name, if none was found. */
export const NewTagRow = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <NativeTouchable onPress={onPress} style={styles.row}>
    <CustomText color="buttonText">{strings.buttons.create}</CustomText>
    <View style={styles.name}>
      <CustomText type="caption1" numberOfLines={1}>
        {name || strings.clientTags.newTag}
      </CustomText>
    </View>
  </NativeTouchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 48, paddingHorizontal: 16 },
  name: { flexShrink: 1, paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, backgroundColor: colors.gray_5 },
});
