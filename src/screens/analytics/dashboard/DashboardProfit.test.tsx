/*
 * Renders the profit card on a demo store and checks how the sentence, the colours and the arrow
 * depend on the signs of the profit and of its change.
 */
import { render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { accounts } from "@/core/session/accounts";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { openDemoStore } from "../../../../scripts/demoStore";
import { DashboardProfit } from "./DashboardProfit";

const { up, down } = strings.spoken;

// The first pattern wants a single character other than a per cent sign after "0 ", so it finds
// the profit but not the trend. `getByText` throws on two matches, so a change printed as 0 would
// fail here too. "creased" covers both "increased" and "decreased".
test("a change that rounds to 0 isn't mentioned", () => {
  render(
    <Provider store={openDemoStore({ accounts })}>
      <DashboardProfit hasData totalProfit={-0.3} totalProfitAmount={-0.4} totalProfitTrend={0} />
    </Provider>,
  );
  screen.getByText(/^0 [^%]$/);
  expect(screen.queryByText(/creased/)).toBeNull();
});

// In the last row the profit was 0 before, and the per cent is positive although the result got
// worse. In the row above, -300 became -200: the loss shrank, so the arrow points down in green.
test.each([
  // The profit, its change in money and in per cent; then the sentence, its colour and the arrow.
  [1500, 500, 50, "Profit increased by ", "green", up],
  [0, -50, -100, "Profit decreased by ", "danger", down],
  [-200, -300, -300, "Loss increased by ", "danger", up],
  [-200, 100, 33, "Loss decreased by ", "green", down],
  [-200, -200, 100, "Loss increased by ", "danger", up],
] as const)("a profit of %d after a change of %d", (profit, change, trend, sentence, color, arrow) => {
  render(
    <Provider store={openDemoStore({ accounts })}>
      <DashboardProfit hasData totalProfit={profit} totalProfitAmount={change} totalProfitTrend={trend} />
    </Provider>,
  );
  screen.getByText(sentence, { exact: false });
  // The amount is expected without its sign, as the sentence already tells the direction.
  expect(screen.getByText(new RegExp(`^${Math.abs(change)} [^%]$`))).toHaveStyle({ color: colors[color] });
  expect(screen.getByText(`${Math.abs(trend)} %`)).toHaveStyle({ color: colors[color] });
  screen.getByLabelText(arrow);
});
