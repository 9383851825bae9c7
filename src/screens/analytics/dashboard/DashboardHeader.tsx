import { formatPeriod } from "@/texts/format";
import { strings } from "@/texts/strings";
import { AnalyticsTitle } from "../AnalyticsTitle";

const { title, subtitle, period } = strings.dashboard.header;

/** The title, with the period that the figures are compared with. */
export const DashboardHeader = ({ previousFrom, previousTo }: { previousFrom?: string; previousTo?: string }) => (
  <AnalyticsTitle
    title={title}
    text={subtitle}
    more={previousFrom && previousTo ? `${period}: ${formatPeriod(previousFrom, previousTo)}` : undefined}
  />
);
