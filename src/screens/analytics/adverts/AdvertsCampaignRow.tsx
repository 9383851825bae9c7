import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import type { AdvertsCampaign } from "@/data/analytics/adverts";
import { advertsCampaignsStatusesMap } from "@/data/analytics/advertsCampaignsStatuses";
import { salesChannelByIdSelector } from "@/data/dictionarySelectors";
import { ColumnFigures } from "@/kit/figures/ColumnFigures";
import { recordRow } from "@/kit/rows/recordRowStyles";
import { SalesChannelsThumb, Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { formatToDate } from "@/texts/format";
import { strings } from "@/texts/strings";
import { campaignFigure } from "./campaignFigure";

interface Props {
  item: AdvertsCampaign;
  onPress: (item: AdvertsCampaign) => void;
}

export function AdvertsCampaignRow({ item, onPress }: Props) {
  const channel = useTypeSelector((state) => salesChannelByIdSelector(state, item.sales_channel_id));
  const type = externalTypes[channel?.key ?? ""]?.[item.external_type] ?? "";

  return (
    <NativeTouchable onPress={() => onPress(item)} style={recordRow.row}>
      <View style={styles.line}>
        <CampaignStatus status={item.status} />
        <Day name={sortFields.start_date} date={item.start_date} />
      </View>
      <CustomText type="body-medium">{item.title}</CustomText>
      <View style={styles.line}>
        <View style={styles.channel}>
          <SalesChannelsThumb keys={[channel?.key ?? ""]} />
          <CustomText type="caption1" style={styles.name}>
            {channel?.title}
          </CustomText>
        </View>
        <Day name={sortFields.end_date} date={item.end_date} />
      </View>
      <ColumnFigures
        table="advertsCampaigns"
        wide={wideColumns}
        figureIn={(column, currency) =>
          campaignFigure(column, column === "external_type" ? type : item[column], currency)
        }
      />
    </NativeTouchable>
  );
}

/** Empty for statuses that the app doesn't know. */
function CampaignStatus({ status }: { status: string }) {
  const look = Object.entries(advertsCampaignsStatusesMap).find(([known]) => known === status)?.[1];
  return look ? <Status {...look} /> : <View />;
}

/** Screen readers also get the name of the date, which the layout makes clear otherwise. */
const Day = ({ name, date }: { name: string; date: string | null }) =>
  date && (
    <CustomText type="caption1" color="secondaryText" accessibilityLabel={`${name}: ${formatToDate(date)}`}>
      {formatToDate(date)}
    </CustomText>
  );

const { sortFields } = strings.advertsCampaigns;
const externalTypes: Partial<Record<string, Partial<Record<string, string>>>> = strings.advertsCampaigns.externalTypes;
const wideColumns = ["profit", "costs"] as const;

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
  },
  channel: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 4 },
  name: { flexShrink: 1 },
});
