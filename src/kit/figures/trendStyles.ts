import { colors } from "@/theme/palettes";

/** How much a figure has changed since the period before, in percent. */
export interface Trend {
  value?: number | null;
  /** For figures whose rise is bad, such as costs. */
  invertColor?: boolean;
  invertArrow?: boolean;
}

/** Green and red say good and bad, the arrow says up and down. */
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
