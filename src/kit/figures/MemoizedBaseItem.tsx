/*
 * Shows one figure in large type, with an optional small title above and a trend beside it. The
 * trend is split off for TrendText, and figureText turns the remaining props into the text. An
 * empty title takes no room.
 */
import { StyleSheet, View } from "react-native";
import { CustomText } from "../basics/CustomText";
import { type Figure, figureText } from "./figure";
import { TrendText } from "./TrendText";

export interface BaseItemProps extends Figure {
  title?: string;
}

/** One large figure with its trend. */
export function MemoizedBaseItem({ title, trend, ...figure }: BaseItemProps) {
  return (
    <View>
      {!!title && (
        <CustomText type="caption1" color="secondaryText">
          {title}
        </CustomText>
      )}
      <View style={styles.row}>
        {/* In larger letters, sums of millions would wrap in the middle. */}
        <CustomText type="h3" maxFontSizeMultiplier={1.6} style={styles.value}>
          {figureText(figure)}
        </CustomText>
        {trend && (
          <View style={styles.trend}>
            <TrendText trend={trend} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Both parts stand on the bottom edge of the row; the padding lifts the smaller trend by 3 towards
 * the large figure's line of text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", columnGap: 8 },
  value: { flexShrink: 1, fontVariant: ["tabular-nums"] },
  trend: { paddingBottom: 3 },
});
