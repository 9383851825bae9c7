/*
 * Draws a card for one review, used both in the list of reviews and at the top of the dialog. The
 * stars, the trend, the answer badge and the date share the head, followed by the product and an
 * optional comment. The same values are joined into one spoken label for screen readers.
 */
import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import type { Feedback } from "@/data/messages/feedbacks";
import { Status } from "@/kit/sharedComponentsIndex";
import { CustomText } from "@/kit/uiKitIndex";
import { formatToDateTime } from "@/texts/format";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { FeedbackCard } from "./FeedbackCard";
import { type AnswerState, answerStateOf, ratingTrendOf } from "./feedbackLook";
import { useShownChannel } from "./useShownChannel";

interface FeedbackRowProps {
  item: Feedback;
  /**
   * The dialog leaves this out, and the container then gets undefined instead of a handler that
   * does nothing.
   */
  onPress?: (feedback: Feedback) => void;
  /**
   * Hides only the drawn comment. The spoken label still contains the text of the review.
   */
  visibleComment?: boolean;
}

/** A review with its stars, product and comment. */
export function FeedbackRow({ item, onPress, visibleComment = true }: FeedbackRowProps) {
  const { rating, created_at, title, image, message_body } = item;
  const channel = useShownChannel(item.sales_channel_id);
  const time = useNow(() => formatToDateTime(created_at));
  // The trend and the answer state may both be empty. Each one then leaves out its part of the
  // head, and an empty state also adds no badge text to the label.
  const trend = ratingTrendOf(item);
  const answerState = answerStateOf(item);

  return (
    <FeedbackCard.Container
      onPress={onPress && (() => onPress(item))}
      label={spokenName(
        title,
        `${strings.feedback.rating} ${rating}`,
        answerState && strings.feedback.list.rowBadge[answerState],
        message_body,
        channel.salesChannelName,
        time,
      )}
    >
      <View style={styles.head}>
        <FeedbackCard.RatingStar rating={rating} />
        {trend && <FeedbackCard.RatingTrend {...trend} />}
        {answerState && <FeedbackStateBadge state={answerState} />}
        <CustomText type="caption1" color="secondaryText" style={styles.date}>
          {time}
        </CustomText>
      </View>
      <FeedbackCard.Body title={title} url={image} {...channel} />
      {visibleComment && !!message_body && (
        <View style={styles.comment}>
          <CustomText numberOfLines={2}>{message_body}</CustomText>
        </View>
      )}
    </FeedbackCard.Container>
  );
}

/**
 * Only "answered" is green; any other state gets orange.
 */
const FeedbackStateBadge = ({ state }: { state: AnswerState }) => (
  <Status
    text={strings.feedback.list.rowBadge[state]}
    textColor={colors.white}
    backgroundColor={state === "answered" ? colors.green : colors.orange}
  />
);

/**
 * The head wraps, so parts that do not fit move to a second line, 4 below the first. The date
 * takes the free space on its left and stays at the right edge.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8, rowGap: 4 },
  date: { marginLeft: "auto" },
  comment: { padding: 8, borderRadius: 8, backgroundColor: colors.gray_7 },
});
