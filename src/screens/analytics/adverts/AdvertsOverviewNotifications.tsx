import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { advertsCampaignsChannelsKeys } from "@/data/analytics/analyticsChannels";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { strings } from "@/texts/strings";
import { AnalyticsNotice } from "../AnalyticsNotice";

const texts = strings.adverts.notification;

interface Props {
  hasAdvertsValidKeys: boolean;
  hasAdvertsData: boolean;
  fetching: boolean;
}

/** Shows the first reason why there are no figures: no marketplace, no API key or no data yet. */
export function AdvertsOverviewNotifications({ hasAdvertsValidKeys, hasAdvertsData, fetching }: Props) {
  const channels = useTypeSelector(salesChannelsSelector);
  const areChannelsKnown = useTypeSelector(({ salesChannels }) => salesChannels.isLoaded);

  if (fetching || !areChannelsKnown) return null;
  if (!channels.some(({ key }) => advertsCampaignsChannelsKeys.includes(key))) return <ToChannels kind="stats" />;
  if (!hasAdvertsValidKeys) return <ToChannels kind="adverts" />;
  return hasAdvertsData ? null : <AnalyticsNotice type="info" {...texts.noData} />;
}

/** A notice whose button leads to the home tab, where sales channels are connected. */
function ToChannels({ kind }: { kind: "stats" | "adverts" }) {
  const { title, text, action_text } = texts[kind];
  const open = () => navigate("HomeStack", { screen: "Home" });
  return (
    <AnalyticsNotice type="warning" title={title} text={text} actions={[{ title: action_text, inAppNavigate: open }]} />
  );
}
