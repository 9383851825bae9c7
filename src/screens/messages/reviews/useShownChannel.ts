import { useTypeSelector } from "@/core/state";
import { feedbackChannelByIdSelector, feedbackChannelsSelector } from "@/data/dictionarySelectors";

/** The marketplace of a review or a rating, as its row names it: with only one, there is nothing to tell apart. */
export function useShownChannel(id: number) {
  const channel = useTypeSelector((state) =>
    feedbackChannelsSelector(state).length > 1 ? feedbackChannelByIdSelector(state, id) : undefined,
  );
  return { salesChannelName: channel?.name, salesChannelType: channel?.sales_channel_type };
}
