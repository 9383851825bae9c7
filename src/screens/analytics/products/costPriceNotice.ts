import { strings } from "@/texts/strings";

const { setCostPrice, setCostPriceDescription } = strings.productAnalytics.notifications;

/** A notice about missing cost prices. `fillOut` leads to these products, for users who may set cost prices. */
export const costPriceNotice = (count: number, fillOut: false | (() => void)) => ({
  type: "warning",
  title: setCostPrice,
  text: setCostPriceDescription(count),
  actions: fillOut ? [{ title: strings.buttons.fillOut, inAppNavigate: fillOut }] : [],
});
