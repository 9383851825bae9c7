import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { CardNB } from "../basics/CardNB";
import { CustomText } from "../basics/CustomText";

/** A card of a settings screen with its title above it. The first one has no title and touches the header. */
export const SettingsSection = ({ title, children }: { title?: string; children: ReactNode }) => (
  <>
    {title && (
      <CustomText type="caption1" color="secondaryText" accessibilityRole="header" style={styles.title}>
        {title}
      </CustomText>
    )}
    <CardNB style={!title && styles.first}>{children}</CardNB>
  </>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 4 },
  first: { marginTop: 0, borderTopWidth: 0 },
});
