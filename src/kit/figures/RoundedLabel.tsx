import { StyleSheet, View } from "react-native";
import { type ColorName, colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";

/** A short text in an outlined pill, such as the class of a product. */
export const RoundedLabel = ({ text, color }: { text: string; color: ColorName }) => (
  <View style={[styles.pill, { borderColor: colors[color] }]}>
    <CustomText type="caption2" color={color}>
      {text}
    </CustomText>
  </View>
);

const styles = StyleSheet.create({
  pill: { paddingHorizontal: 8, paddingVertical: 1, borderWidth: 1, borderRadius: 10 },
});
