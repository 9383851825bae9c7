import { StyleSheet, View } from "react-native";
import { FieldError } from "@/kit/fields/FieldError";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { type ColorName, colors } from "@/theme/palettes";

interface PriceCardProps {
  name: string;
  /** Includes the unit. */
  value: string;
  /** The price in the site's currency. */
  converted?: string;
  color?: ColorName;
  error?: string;
  /** Left out if the value can't be changed. */
  onPress?: () => void;
}

/** A row with a price, quantity or weight. A press opens the sheet that changes it. */
export const PriceCard = ({ name, value, converted, color, error, onPress }: PriceCardProps) => (
  <NativeTouchable
    onPress={onPress}
    disabled={!onPress}
    accessibilityLabel={spokenName(name, value)}
    accessibilityHint={error}
    style={styles.row}
  >
    <View style={styles.line}>
      <CustomText style={styles.name}>{name}</CustomText>
      <View style={styles.values}>
        {converted && (
          <CustomText type="caption1" color="secondaryText">
            {converted}
          </CustomText>
        )}
        <CustomText type="body-medium" color={color ?? (onPress ? "buttonText" : "text")}>
          {value}
        </CustomText>
      </View>
    </View>
    <FieldError error={error} style={styles.error} />
  </NativeTouchable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    justifyContent: "center",
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  name: { flex: 1 },
  values: {
    flexShrink: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    alignItems: "baseline",
    gap: 8,
  },
  error: { paddingTop: 2, color: colors.danger },
});
