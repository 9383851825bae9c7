import { colors } from "@/theme/palettes";

/** The change since the previous period, in percent. */
export interface Trend {
  value?: number | null;
  /** For figures that should fall, such as costs. */
  invertColor?: boolean;
  invertArrow?: boolean;
}

/** The colour tells good from bad, the arrow up from down. */
export function trendStyles(trend?: Trend) {
  if (!trend) return {};
  const { invertColor = false, invertArrow = false } = trend;
  const value = Number(trend.value);
  if (!value) return { textStyle: { color: colors.secondaryText } };

  const isRise = value > 0;
  return {
    textStyle: { color: isRise === invertColor ? colors.danger : colors.green },
    icon: isRise === invertArrow ? ("arrow-down" as const) : ("arrow-up" as const),
  };
}
