/*
 * Shows the profit or loss with its trend and a sentence about the change. The sign of the profit
 * chooses the words, the sign of the change chooses the colour of the amount, and both together
 * decide between "increased" and "decreased". `trendLook` adjusts the arrow or its colour for
 * losses, so that it agrees with the sentence.
 */
import { StyleSheet } from "react-native";
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { MemoizedBaseItem } from "@/kit/figures/MemoizedBaseItem";
import type { Trend } from "@/kit/figures/trendStyles";
import { CardNB, CustomText } from "@/kit/uiKitIndex";
import { withUnit } from "@/texts/format";
import { strings } from "@/texts/strings";
import { wholeNumber } from "../wholeNumber";

const texts = strings.dashboard;

interface DashboardProfitProps {
  /**
   * If false, a loaded profit gets a trend of plain 0 and no sentence, whatever the change is.
   */
  hasData?: boolean;
  /** Negative for a loss; undefined until it is loaded. */
  totalProfit?: number;
  /** The change since the previous period, in money; `totalProfitTrend` is the same in per cent. */
  totalProfitAmount?: number;
  totalProfitTrend?: number;
}

export function DashboardProfit({
  hasData = false,
  totalProfit,
  totalProfitAmount: change = 0,
  totalProfitTrend = 0,
}: DashboardProfitProps) {
  const currency = useTypeSelector(selectCurrencySymbol);
  // Before loading this is false, since `Number(undefined)` is NaN and NaN is not below 0. A
  // result of exactly 0 counts as a profit.
  const isLoss = hasData && Number(totalProfit) < 0;
  const { title, increased, decreased } = isLoss ? texts.loss : texts.profit;
  // Better means a larger profit or a smaller loss, so "decreased" fits when `isBetter` equals
  // `isLoss`: a change of 100 that leaves a loss of 200, or a change of -50 that leaves a profit
  // of 0.
  const isBetter = change > 0;
  // Rounded before it is compared with "0", so a change of -0.4 gives no sentence.
  const difference = wholeNumber(Math.abs(change));

  return (
    <CardNB style={styles.card}>
      <CustomText type="body-medium" accessibilityRole="header" tooltip={texts.profitAndLossTooltip}>
        {title}
      </CustomText>
      <MemoizedBaseItem
        value={totalProfit}
        formatValue={wholeNumber}
        unit={currency}
        trend={
          totalProfit === undefined
            ? undefined
            : hasData
              ? { value: totalProfitTrend, ...trendLook(totalProfit, change) }
              : { value: 0 }
        }
      />
      {hasData && difference !== "0" && (
        <CustomText type="caption1">
          {`${title} ${isBetter === isLoss ? decreased : increased}`}
          <CustomText type="caption1-medium" color={isBetter ? "green" : "danger"}>
            {withUnit(difference, currency)}
          </CustomText>
          {texts.profitAndLossByPeriod}
        </CustomText>
      )}
    </CardNB>
  );
}

/** The arrow beside a loss shows the change of the loss: down, in green, if it has become smaller. */
function trendLook(profit: number, change: number): Omit<Trend, "value"> {
  // A profit of -200 after a change of 100 was -300 before. Its trend of 33 would point up in
  // green, so only the arrow is turned. If it was 0 before, the trend of 100 would also be up and
  // green, but the loss did grow: the arrow is right and the colour is inverted.
  const before = profit - change;
  if (profit >= 0 || profit === before) return {};
  return before === 0 ? { invertColor: true } : { invertArrow: true };
}

const styles = StyleSheet.create({ card: { gap: 8, marginVertical: 8, padding: 16 } });
