import { useTypeSelector } from "@/core/state";
import { feedbackChannelByIdSelector, feedbackChannelsSelector } from "@/data/dictionarySelectors";

/** The marketplace that a row of a review or rating shows. Nothing if the store has only one marketplace. */
export function useShownChannel(id: number) {
  const channel = useTypeSelector((state) =>
    feedbackChannelsSelector(state).length > 1 ? feedbackChannelByIdSelector(state, id) : undefined,
  );
  return { salesChannelName: channel?.name, salesChannelType: channel?.sales_channel_type };
}
