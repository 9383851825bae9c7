import { strings } from "@/texts/strings";

/** Classes of products by profit, sales volume and stability of demand. */
export interface ProductClasses {
  abcd?: ProfitClass[] | null;
  abc?: SalesClass[] | null;
  xyz?: DemandClass[] | null;
}

export type ProfitClass = "A" | "B" | "C" | "D";
export type SalesClass = "A" | "B" | "C";
export type DemandClass = "X" | "Y" | "Z";

export const haveAnyTags = ({ xyz, abc, abcd }: ProductClasses) =>
  [xyz, abc, abcd].some((classes) => classes && classes.length > 0);

const { abcd, abc, xyz } = strings.productAnalytics.attentionZone.options;

export const productAnalyticsAbcdOptions = (["A", "B", "C", "D"] as const).map((id) => ({ id, label: abcd[id] }));
export const productAnalyticsAbcOptions = (["A", "B", "C"] as const).map((id) => ({ id, label: abc[id] }));
export const productAnalyticsXyzOptions = (["X", "Y", "Z"] as const).map((id) => ({ id, label: xyz[id] }));
