/*
 * Renders a trend as a percentage with an arrow before it. The style and the icon both come from
 * trendStyles, and arrow and text share that style. Without an icon, only the percentage is shown.
 */
import { StyleSheet, View } from "react-native";
import { formatShare } from "@/texts/format";
import { strings } from "@/texts/strings";
import { CustomText, type TextType } from "../basics/CustomText";
import { TarveloIcon } from "../basics/TarveloIcon";
import { type Trend, trendStyles } from "./trendStyles";

interface TrendTextProps {
  trend: Trend;
  type?: TextType;
  iconSize?: number;
}

/** An arrow and a percentage, green for good news and red for bad. */
export function TrendText({ trend, type = "body", iconSize = 15 }: TrendTextProps) {
  const { textStyle, icon } = trendStyles(trend);
  // The arrow alone tells the direction, on screen and to screen readers, since Math.abs drops the
  // sign: -5 becomes a down arrow and "5 %".
  return (
    <View style={styles.row}>
      {icon && (
        <TarveloIcon
          name={icon}
          size={iconSize}
          style={textStyle}
          accessibilityLabel={icon === "arrow-up" ? strings.spoken.up : strings.spoken.down}
        />
      )}
      <CustomText type={type} style={textStyle}>
        {formatShare(Math.abs(Number(trend.value)))}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: 2 } });
