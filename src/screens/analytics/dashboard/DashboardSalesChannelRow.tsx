/*
 * Draws one channel as a row, with its bar lying behind the logo, the name, the trend and the
 * share. The figures come from the props, while the logo and the colour need the channel's key,
 * which is looked up in the dictionary by id. A channel that the dictionary lacks still gets its
 * name and share, on a grey bar without a logo.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import type { DashboardChannel } from "@/data/analytics/dashboard";
import { salesChannelByIdSelector } from "@/data/dictionarySelectors";
import { salesChannelsLogo } from "@/kit/basics/salesChannelsLogo";
import { TrendText } from "@/kit/figures/TrendText";
import { CustomText } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { formatShare } from "@/texts/format";
import { colors } from "@/theme/palettes";

/** A channel's share of the sales as a bar, faded if the filter excludes the channel. */
export function DashboardSalesChannelRow({ sales_channel_id, title, percent, trend }: DashboardChannel) {
  // Both the bar and the limit of the name are measured against the window. At a width of 400, a
  // share of 25 gives a bar of 100, and the name may take up to 240.
  const { width } = useWindowDimensions();
  const channel = useTypeSelector((state) => salesChannelByIdSelector(state, Number(sales_channel_id)));
  const chosenId = useTypeSelector(({ filters }) => filters.dashboard.sales_channel_id);
  // With no channel in the filter every row counts as selected. With one chosen, a row whose
  // channel isn't in the dictionary is faded, as its id is undefined.
  const isSelected = !chosenId || chosenId === channel?.id;
  // Grey serves two cases: a row that isn't selected and a key without a colour of its own.
  const color = (isSelected && salesChannelBarColors[channel?.key ?? ""]) || colors.gray_5;
  const logo = channel?.key ? salesChannelsLogo[channel.key] : undefined;

  return (
    <View style={[styles.row, { opacity: isSelected ? 1 : 0.5 }]}>
      <View style={[styles.bar, { width: (width * percent) / 100, backgroundColor: color }]} />
      {logo !== undefined && <Image source={logo} style={styles.logo} aria-hidden />}
      <CustomText numberOfLines={1} maxFontSizeMultiplier={LARGEST} style={[styles.title, { maxWidth: width * 0.6 }]}>
        {title}
      </CustomText>
      <TrendText trend={{ value: trend }} type="caption2" iconSize={9} />
      <CustomText type="body-medium" maxFontSizeMultiplier={LARGEST} style={styles.share}>
        {formatShare(percent)}
      </CustomText>
    </View>
  );
}

/** The largest text size that leaves room for the channel's name. */
const LARGEST = 1.35;

/**
 * Keyed by the channel's key in the dictionary, not by its id. `Partial` makes a lookup possibly
 * undefined, which forces the fallback to grey.
 */
const salesChannelBarColors: Partial<Record<string, string>> = {
  wildberries: "#ebccff",
  ozon: colors.blue_2,
  yandex_market: "#ffecad",
  sbermegamarket: "#ffd9a8",
  aliexpress: "#fed3d1",
  avito: "#aee9d1",
};

/**
 * The bar is absolute and rendered first, so it takes no room in the row, lies under the text and
 * grows with the row's height.
 */
const styles = StyleSheet.create({
  row: { minHeight: 41, marginBottom: 4, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  bar: { position: "absolute", left: 0, top: 0, bottom: 0 },
  logo: { width: 24, height: 24 },
  title: { flex: 1 },
  share: { minWidth: 56, textAlign: "right", fontVariant: ["tabular-nums"] },
});
