import { strings } from "@/texts/strings";
import image from "../../../../assets/empty-list/feedbacks.png";

/** The empty state of lists of reviews. */
export const noFeedbacks = {
  image,
  text: strings.feedback.emptyList.title,
  secondaryText: strings.feedback.emptyList.text,
};
