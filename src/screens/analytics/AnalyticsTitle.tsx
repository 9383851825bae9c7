import { StyleSheet, View } from "react-native";
import { CustomText } from "@/kit/uiKitIndex";

/** The title and description at the top of an analytics screen. */
export const AnalyticsTitle = ({ title, text, more }: { title: string; text: string; more?: string }) => (
  <View style={styles.block}>
    <CustomText type="h4" accessibilityRole="header">
      {title}
    </CustomText>
    <CustomText type="caption1">{text}</CustomText>
    {!!more && (
      <CustomText type="caption1" color="secondaryText">
        {more}
      </CustomText>
    )}
  </View>
);

const styles = StyleSheet.create({ block: { gap: 4, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 } });
