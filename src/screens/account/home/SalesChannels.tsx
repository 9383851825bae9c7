/*
 * Shows the connected sales channels from the Redux store, each row leading to its settings. A
 * store without channels gets a card that invites to connect one. The card and the button above
 * the rows open the same list of available channels. Loading is left to the home screen.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { SalesChannel } from "@/core/dictionaries";
import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { salesChannelsLogo } from "@/kit/basics/salesChannelsLogo";
import { Chevron } from "@/kit/rows/Chevron";
import { headingRow } from "@/kit/rows/headingRow";
import { SalesChannelsThumb } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TextButton } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

const texts = strings.salesChannels;

/** The store's sales channels, with a link to further ones. */
export function SalesChannels() {
  const channels = useTypeSelector(salesChannelsSelector);
  const isLoaded = useTypeSelector(({ salesChannels }) => salesChannels.isLoaded);

  // An empty list means "none" only after a load. Until then false is returned and nothing is
  // drawn, so the invitation doesn't flash up for a store that has channels.
  if (!channels.length) return isLoaded && <Invitation />;
  // A row needs the channel's id for its key and its web address, so the id is checked first.
  return (
    <View>
      <View style={styles.header}>
        <CustomText type="h4" accessibilityRole="header">
          {texts.channels}
        </CustomText>
        <TextButton title={strings.buttons.connect} onPress={openAvailable} />
      </View>
      {channels.map((channel) => channel.id && <ChannelRow key={channel.id} channel={channel} />)}
    </View>
  );
}

/**
 * With initial set to false, the stack keeps its first screen underneath, and going back leads
 * there.
 */
const openAvailable = () => navigate("HomeStack", { screen: "AvailableSalesChannels", initial: false });

/**
 * The whole card is one button. The strip of logos takes 3.2% of the window's height, about 26 of
 * 800.
 */
function Invitation() {
  const { height } = useWindowDimensions();
  return (
    <NativeTouchable onPress={openAvailable} style={styles.card}>
      <CustomText type="h4">{texts.channels}</CustomText>
      <CustomText type="caption1" color="secondaryText" numberOfLines={2}>
        {texts.sellThrough}
      </CustomText>
      <Image source={salesChannelsLogo.all} style={{ height: height * 0.032, marginTop: 8 }} contentFit="contain" />
    </NativeTouchable>
  );
}

/**
 * The site has a screen of its own in the app, and the other channels open in the web back office:
 * the id 7 leads to /admin2/sales_channels/7. The key picks the screen and the thumb, the id only
 * the address.
 */
function ChannelRow({ channel: { id, key, title } }: { channel: SalesChannel }) {
  const open = () =>
    key === "site"
      ? navigate("WebsiteChannel")
      : navigate("WebViewBo", { title, path: `/admin2/sales_channels/${id}` });
  return (
    <NativeTouchable onPress={open} style={styles.row}>
      <SalesChannelsThumb keys={[key]} />
      <CustomText numberOfLines={2} style={styles.title}>
        {title}
      </CustomText>
      <Chevron />
    </NativeTouchable>
  );
}

/**
 * The height stands after the spread of headingRow, so it wins over one set there.
 */
const styles = StyleSheet.create({
  header: { ...headingRow, minHeight: 44 },
  card: {
    gap: 4,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.screenBackground,
    boxShadow: "0 1px 8px rgba(0, 0, 0, 0.16)",
  },
  row: { minHeight: 52, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  title: { flex: 1 },
});
