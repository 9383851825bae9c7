import { StyleSheet, View } from "react-native";
import type { FeedbackChannel } from "@/core/dictionaries";
import { salesChannelsLogo } from "@/kit/basics/salesChannelsLogo";
import { ButtonNavRow } from "@/kit/sharedComponentsIndex";
import { CardNB, CustomText, TextButton } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import { FeedbackCard } from "./FeedbackCard";

interface FeedbackStoreRatingsProps {
  data: readonly FeedbackChannel[];
  connect: () => void;
  navigateToProductsRating: () => void;
}

const { storeRating, productRating } = strings.feedback.overview;

/** What the store is given on each marketplace, and the way to what its products are given. */
export const FeedbackStoreRatings = ({ data, connect, navigateToProductsRating }: FeedbackStoreRatingsProps) => (
  <CardNB style={styles.card}>
    <View style={styles.header}>
      <View style={styles.title}>
        <CustomText type="body-medium" accessibilityRole="header" tooltip={storeRating}>
          {storeRating.title}
        </CustomText>
      </View>
      <TextButton title={strings.buttons.connect} onPress={connect} />
    </View>
    {data.map((channel) => (
      <StoreRow key={channel.sales_channel_id} channel={channel} />
    ))}
    <ButtonNavRow title={productRating} onPress={navigateToProductsRating} withTopBorder withBottomBorder={false} />
  </CardNB>
);

const StoreRow = ({ channel: { name, sales_channel_type, valuation } }: { channel: FeedbackChannel }) => (
  <View style={styles.row}>
    <Image source={salesChannelsLogo[sales_channel_type]} style={styles.logo} aria-hidden />
    <CustomText style={styles.name}>{name}</CustomText>
    {!!valuation && <FeedbackCard.RatingStar rating={String(valuation).replace(".", ",")} />}
  </View>
);

const styles = StyleSheet.create({
  card: { marginVertical: 0 },
  header: {
    flexDirection: "row",
    // Large texts would break inside a word.
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    padding: 16,
  },
  title: { maxWidth: "100%" },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingBottom: 8,
  },
  logo: { width: 40, height: 40 },
  // In large texts the rating takes a line of its own.
  name: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
});
