import type { HeaderProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { campaignsList, getCampaignsCsvReport } from "@/data/analytics/adverts";
import { advertsCampaignsRangeFiltersSelector } from "@/data/filters/filters";
import { strings } from "@/texts/strings";
import { AnalyticsMenuButton } from "../AnalyticsMenuButton";

const { header, errors } = strings.advertsCampaigns;

export const AdvertsCampaignsMenuButton = ({ route }: HeaderProps<{ searchMode?: boolean }>) => (
  <AnalyticsMenuButton
    table="advertsCampaigns"
    list={campaignsList}
    period={useTypeSelector(advertsCampaignsRangeFiltersSelector)}
    searchMode={route.params.searchMode}
    texts={{ ...header, failure: errors.downloadReport }}
    getReport={getCampaignsCsvReport}
    eventName="adverts_campaigns_download_report"
  />
);
