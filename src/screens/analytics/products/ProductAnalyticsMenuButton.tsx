/*
 * Sets up the shared analytics menu button for the list of products: its table settings, list,
 * period, texts and the request for the CSV report.
 */
import type { HeaderProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { getProductsInAnalyticsCsvReport, productsInAnalyticsList } from "@/data/analytics/productAnalytics";
import { productAnalyticsRangeFiltersSelector } from "@/data/filters/filters";
import { strings } from "@/texts/strings";
import { AnalyticsMenuButton } from "../AnalyticsMenuButton";

const { header, errors } = strings.productAnalytics;

/**
 * searchMode comes from the params that the list screen writes with useHeaderParams. The selector
 * is called inside the JSX but runs on each render without a condition, as a hook must.
 */
export const ProductAnalyticsMenuButton = ({ route }: HeaderProps<{ searchMode?: boolean }>) => (
  <AnalyticsMenuButton
    table="productAnalytics"
    list={productsInAnalyticsList}
    period={useTypeSelector(productAnalyticsRangeFiltersSelector)}
    searchMode={route.params.searchMode}
    texts={{ ...header, failure: errors.downloadReport }}
    getReport={getProductsInAnalyticsCsvReport}
    eventName="product_analytics_download_report"
  />
);
