import { strings } from "@/texts/strings";

const { setCostPrice, setCostPriceDescription } = strings.productAnalytics.notifications;

/** Says how many products have no cost price, and leads to them. */
export const costPriceNotice = (count: number, fillOut: () => void) => ({
  type: "warning",
  title: setCostPrice,
  text: setCostPriceDescription(count),
  actions: [{ title: strings.buttons.fillOut, inAppNavigate: fillOut }],
});
