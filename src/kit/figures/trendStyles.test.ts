import { colors } from "@/theme/palettes";
import { trendStyles } from "./trendStyles";

const { green, danger, secondaryText } = colors;

test.each([
  [{ value: 12.5 }, green, "arrow-up"],
  [{ value: -12.5 }, danger, "arrow-down"],
  [{ value: 12.5, invertColor: true }, danger, "arrow-up"],
  [{ value: -12.5, invertColor: true }, green, "arrow-down"],
  [{ value: 12.5, invertArrow: true }, green, "arrow-down"],
  [{ value: -12.5, invertArrow: true }, danger, "arrow-up"],
  [{ value: 0, invertColor: true, invertArrow: true }, secondaryText, undefined],
  [{ value: null }, secondaryText, undefined],
  [{ value: Number.NaN }, secondaryText, undefined],
  [undefined, undefined, undefined],
])("the trend %j is %s with the arrow %s", (trend, color, icon) => {
  const styles = trendStyles(trend);
  expect([styles.textStyle?.color, styles.icon]).toEqual([color, icon]);
});
