import { StyleSheet, View } from "react-native";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

interface TagSheetHeaderProps {
  back: Button;
  accept?: Button;
}

interface Button {
  text: string;
  onPress: () => void;
  disabled?: boolean;
}

/** The title of the tags sheet, between its back and accept buttons. */
export const TagSheetHeader = ({ back, accept }: TagSheetHeaderProps) => (
  <View style={styles.bar}>
    <View style={styles.side}>
      <BarButton {...back} />
    </View>
    <CustomText type="h4" numberOfLines={1} allowFontScaling={false} accessibilityRole="header" style={styles.title}>
      {strings.clientTags.addTag}
    </CustomText>
    <View style={[styles.side, styles.right]}>{accept && <BarButton {...accept} />}</View>
  </View>
);

const BarButton = ({ text, onPress, disabled = false }: Button) => (
  <NativeTouchable onPress={onPress} disabled={disabled} style={styles.button}>
    <CustomText type="body-medium" color={disabled ? "secondaryText" : "buttonText"} allowFontScaling={false}>
      {text}
    </CustomText>
  </NativeTouchable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 8, height: 56, paddingHorizontal: 16 },
  side: { flex: 1, alignItems: "flex-start" },
  right: { alignItems: "flex-end" },
  title: { flexShrink: 1 },
  button: { minHeight: 44, justifyContent: "center" },
});
