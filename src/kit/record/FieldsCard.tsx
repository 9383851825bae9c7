import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { CardNB } from "../basics/CardNB";
import { CustomText } from "../basics/CustomText";

/** A block of a card for inputs. It has no lower border, since each input has one. */
export const FieldsCard = ({ title, children }: { title?: string; children: ReactNode }) => (
  <CardNB style={styles.card}>
    {title && (
      <CustomText type="body-medium" accessibilityRole="header" style={styles.title}>
        {title}
      </CustomText>
    )}
    {children}
  </CardNB>
);

const styles = StyleSheet.create({
  card: { borderBottomWidth: 0 },
  title: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4 },
});
