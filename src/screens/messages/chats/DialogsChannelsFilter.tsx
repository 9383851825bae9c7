import { useAppDispatch, useTypeSelector } from "@/core/state";
import { dialogsTypes } from "@/data/filters/dialogsFilter";
import { FiltersNames, setFilter } from "@/data/filters/filters";
import { TabBarTypesTitle } from "@/kit/sharedComponentsIndex";
import { ActionSheet } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/** Names the channel whose chats are shown; a press offers the others. */
export function DialogsChannelsFilter() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector((state) => state.filters.dialogs);
  const chosen = dialogsTypes.find(({ filterString }) => filterString === filter.type);

  const choose = (index: number) =>
    dispatch(
      setFilter({
        filtersName: FiltersNames.Dialogs,
        filterObject: { ...filter, type: dialogsTypes[index]?.filterString },
      }),
    );
  return (
    <TabBarTypesTitle
      title={chosen?.label ?? strings.dialogFilters.allDialogs}
      onPress={() => ActionSheet.show({ options: dialogsTypes.map(({ label }) => label), callback: choose })}
    />
  );
}
