/*
 * Draws a card with a row for each sales channel, showing its logo, name and rating. The header
 * has a button for connecting a channel, and the last row leads to the ratings of single products.
 * The card holds no state: the channels and both actions come from the parent.
 */
import { StyleSheet, View } from "react-native";
import type { FeedbackChannel } from "@/core/dictionaries";
import { salesChannelsLogo } from "@/kit/basics/salesChannelsLogo";
import { ButtonNavRow } from "@/kit/sharedComponentsIndex";
import { CardNB, CustomText, TextButton } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import { FeedbackCard } from "./FeedbackCard";

interface FeedbackStoreRatingsProps {
  /**
   * The rows are keyed by sales_channel_id, so each id may occur only once here.
   */
  data: readonly FeedbackChannel[];
  connect: () => void;
  navigateToProductsRating: () => void;
}

/**
 * The first is an object whose title is shown and which is passed whole as the tooltip; the second
 * is plain text.
 */
const { storeRating, productRating } = strings.feedback.overview;

/** The store's rating on each marketplace, and a link to the ratings of its products. */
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

/**
 * A rating of 0 or null draws no stars at all. Otherwise the decimal point becomes a comma: 4.7 is
 * shown as "4,7", and 5 stays "5". The logo is hidden from screen readers, as the name beside it
 * says the same.
 */
const StoreRow = ({ channel: { name, sales_channel_type, valuation } }: { channel: FeedbackChannel }) => (
  <View style={styles.row}>
    <Image source={salesChannelsLogo[sales_channel_type]} style={styles.logo} aria-hidden />
    <CustomText style={styles.name}>{name}</CustomText>
    {!!valuation && <FeedbackCard.RatingStar rating={String(valuation).replace(".", ",")} />}
  </View>
);

/**
 * A row needs 48 for its logo of 40 and the bottom padding of 8, so the minimum height raises it
 * to 56.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 0 },
  header: {
    flexDirection: "row",
    // With large texts the button moves to a second line; otherwise words would be broken.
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
  // With large texts the rating moves to a second line.
  name: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
});
