/*
 * Offers the chat types as options and writes the chosen one into the stored chats filter, which
 * the list of chats reads.
 */
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { dialogsTypes } from "@/data/filters/dialogsFilter";
import { FiltersNames, setFilter } from "@/data/filters/filters";
import { OptionTitle } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";

/** Chooses the channel whose chats are shown. */
export function DialogsChannelsFilter() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector((state) => state.filters.dialogs);

  // The whole filter is sent with only its type replaced, so that the unread and unanswered
  // choices survive a change of channel.
  return (
    <OptionTitle
      name={strings.viewsFilter}
      options={dialogsTypes.map(({ filterString, label }) => ({ key: filterString, title: label }))}
      value={filter.type}
      onChange={(type) => dispatch(setFilter({ filtersName: FiltersNames.Dialogs, filterObject: { ...filter, type } }))}
    />
  );
}
