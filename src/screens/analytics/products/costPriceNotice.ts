import { strings } from "@/texts/strings";

const { setCostPrice, setCostPriceDescription } = strings.productAnalytics.notifications;

/** Says how many products have no cost price, and leads those to them who may fill it in. */
export const costPriceNotice = (count: number, fillOut: false | (() => void)) => ({
  type: "warning",
  title: setCostPrice,
  text: setCostPriceDescription(count),
  actions: fillOut ? [{ title: strings.buttons.fillOut, inAppNavigate: fillOut }] : [],
});
