/*
 * Draws a card for one product: its stars, the change of the rating, the number of reviews and the
 * product with its sales channel. A press hands the whole product to the caller, which decides
 * what to open. The card can be pressed only if the product has a web link.
 */
import { StyleSheet, View } from "react-native";
import type { ProductRating } from "@/data/messages/productsRatings";
import { CustomText, TarveloIcon } from "@/kit/uiKitIndex";
import { formatNumber } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { FeedbackCard } from "./FeedbackCard";
import { trendTypeOf } from "./feedbackLook";
import { useShownChannel } from "./useShownChannel";

interface FeedbackProductRatingRowProps {
  item: ProductRating;
  onPress: (product: ProductRating) => void;
  /** False for the period "all time", which has no earlier rating to compare with. */
  visibleTrend?: boolean;
}

/** A product with its average rating and the number of its reviews. */
export function FeedbackProductRatingRow({ item, onPress, visibleTrend = true }: FeedbackProductRatingRowProps) {
  const { title, image, rating, dynamic, feedbacks_count, external_link } = item;
  const channel = useShownChannel(item.sales_channel_id);
  // A missing, null or unreadable change becomes 0, so the trend gets a number in any case: "0.2"
  // gives 0.2, and null gives 0.
  const change = Number(dynamic) || 0;

  // The link is checked here, before a press can reach the caller. The check ignores letter case
  // and needs http or https at the very start; a null link is treated as empty text and disables
  // the card.
  return (
    <FeedbackCard.Container onPress={() => onPress(item)} disabled={!isWebAddress(external_link)}>
      <View style={styles.head}>
        <FeedbackCard.RatingStar rating={rating?.current} />
        {visibleTrend && <FeedbackCard.RatingTrend value={change} type={trendTypeOf(change)} />}
        <View style={styles.count}>
          <TarveloIcon
            name="cat-comments"
            size={20}
            color={colors.secondaryText}
            accessibilityLabel={strings.feedback.title}
          />
          <CustomText type="caption1" color="secondaryText">
            {formatNumber(feedbacks_count, 0)}
          </CustomText>
        </View>
      </View>
      <FeedbackCard.Body title={title} url={image} {...channel} />
    </FeedbackCard.Container>
  );
}

/** The address comes from the marketplace: other schemes could open other apps. */
const isWebAddress = (address?: string | null) => /^https?:\/\//i.test(address ?? "");

/**
 * The automatic left margin pushes the count to the right edge, whether or not the trend is shown.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  count: { flexDirection: "row", alignItems: "center", gap: 4, marginLeft: "auto" },
});
