/*
 * Draws the card of sales channels in one of two states: rows sorted by share, or an instruction
 * with a picture of logos. The caller chooses the state, as it knows when the figures are loaded;
 * the channels themselves come from the store. The button for connecting stays in the heading in
 * both states.
 */
import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { salesChannelsLogo } from "@/kit/basics/salesChannelsLogo";
import { headingRow } from "@/kit/rows/headingRow";
import { CardNB, CustomText, TextButton } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import { DashboardSalesChannelRow } from "./DashboardSalesChannelRow";

const { title, instruction } = strings.dashboard.channels;

/** The share of each sales channel. Stores that only have a website are invited to connect marketplaces. */
export function DashboardSalesChannels({ showChannelsList }: { showChannelsList: boolean }) {
  // This array belongs to the store and `sort` works in place, so it is copied before sorting.
  // Shares of 20, 50 and 30 come out as 50, 30, 20.
  const channels = useTypeSelector(({ dashboard }) => dashboard.channels);
  return (
    <CardNB style={styles.card}>
      <View style={styles.header}>
        <CustomText type="body-medium" accessibilityRole="header" style={styles.title}>
          {title}
        </CustomText>
        <TextButton title={strings.buttons.connect} onPress={() => navigate("HomeStack", { screen: "Home" })} />
      </View>
      {showChannelsList ? (
        [...channels]
          .sort((one, other) => other.percent - one.percent)
          .map((channel) => <DashboardSalesChannelRow key={channel.sales_channel_id} {...channel} />)
      ) : (
        <View style={styles.invitation}>
          <CustomText type="caption1">{instruction}</CustomText>
          <Image source={salesChannelsLogo.all} style={styles.logos} contentFit="contain" aria-hidden />
        </View>
      )}
    </CardNB>
  );
}

/**
 * The card sets only vertical padding. The rows and the invitation bring their own at the sides,
 * which lets a bar start at the very edge of its row.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 8, paddingVertical: 12 },
  header: { ...headingRow, minHeight: 32, paddingBottom: 8 },
  title: { maxWidth: "100%" },
  invitation: { gap: 12, paddingHorizontal: 16 },
  logos: { width: "100%", height: 32 },
});
