import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CardNB, CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { DeleteSign } from "./DeleteSign";

interface RowsCardProps {
  title: string;
  /** Shown beside the title. */
  action?: ReactNode;
  children: ReactNode;
}

/** A card with rows for the variants of a product or the components of a bundle. */
export const RowsCard = ({ title, action, children }: RowsCardProps) => (
  <CardNB style={styles.card}>
    <View style={styles.header}>
      <CustomText type="body-medium" accessibilityRole="header" style={styles.title}>
        {title}
      </CustomText>
      {action}
    </View>
    {children}
  </CardNB>
);

/** The delete button at the end of a row. */
export const DeleteRowButton = ({ part, title, onPress }: { part: string; title: string; onPress: () => void }) => (
  <NativeTouchable
    onPress={onPress}
    accessibilityLabel={spokenName(strings.buttons.delete, title)}
    style={styles.delete}
  >
    <DeleteSign part={part} size={24} color={colors.danger} />
  </NativeTouchable>
);

const styles = StyleSheet.create({
  card: { borderBottomWidth: 0 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 4,
  },
  title: { flex: 1 },
  delete: { alignSelf: "stretch", width: 48, alignItems: "center", justifyContent: "center" },
});
