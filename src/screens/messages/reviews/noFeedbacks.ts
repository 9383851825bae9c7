import { strings } from "@/texts/strings";
import image from "../../../../assets/empty-list/feedbacks.png";

/** What lists of reviews say as long as nobody has written any. */
export const noFeedbacks = {
  image,
  text: strings.feedback.emptyList.title,
  secondaryText: strings.feedback.emptyList.text,
};
