import { useEffect } from "react";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { removeDisplayedNotifications } from "@/core/notices/shownNotices";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type AdvertsCampaign, campaignsList } from "@/data/analytics/adverts";
import { advertsCampaignLink } from "@/data/analytics/advertsCampaignLink";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS } from "@/data/filters/period";
import { hasFilters } from "@/data/lists/hasFilters";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import analyticsPicture from "../../../../assets/empty-list/analytics.png";
import { AdvertsFiltersRow } from "./AdvertsFiltersRow";
import { AdvertsCampaignRow } from "./advertsComponentsIndex";

declare module "@/core/navigation" {
  interface Routes {
    AdvertsCampaigns: {
      /** Sent by notifications, but unused: they open the whole list. */
      advertisingCampaignId?: number;
      searchMode?: boolean;
    };
  }
}

/** The list of campaigns. A press opens the campaign on the marketplace's website. */
export function AdvertsCampaignsScreen({ navigation }: ScreenProps<"AdvertsCampaigns">) {
  const dispatch = useAppDispatch();
  const list = useSearchableList(campaignsList);
  const isFiltered = hasFilters(useTypeSelector(campaignsList.filter), DATE_FILTERS_KEYS);

  useHeaderParams(navigation, { searchMode: list.searchMode });
  useEffect(() => {
    dispatch(removeDisplayedNotifications({ advertising_campaign: true }));
  }, []);

  const open = ({ external_id, external_type }: AdvertsCampaign) =>
    openUrl(advertsCampaignLink(external_id, external_type)).catch(() => undefined);

  return (
    <SearchableList
      list={list}
      renderItem={(campaign, press) => <AdvertsCampaignRow item={campaign} onPress={press} />}
      onPress={open}
      filtersRow={<AdvertsFiltersRow />}
      empty={{
        image: analyticsPicture,
        ...strings.advertsCampaigns.emptyList.noCampaigns,
        hasFilters: isFiltered,
        removeFilters: () => dispatch(resetFilter(FiltersNames.Adverts)),
      }}
    />
  );
}
