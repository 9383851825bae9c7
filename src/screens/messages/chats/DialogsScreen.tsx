/*
 * Shows the searchable list of chats and switches it between opening chats and selecting them. The
 * select mode lives in the route's parameters, while the selected ids are held by the selection
 * hook; rows, search bar menu and animation all follow these two. The first page is loaded again
 * when the screen comes into sight or the connection changes, to catch up on messages that the
 * socket did not deliver.
 */
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import type { Chat } from "@/data/messages/chat";
import { chatsList } from "@/data/messages/chats";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { useSlide } from "@/kit/overlays/useSlide";
import { FiltersRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import chatsPicture from "../../../../assets/empty-list/dialogs.png";
import { DialogRow } from "./DialogRow";
import { DialogsChannelsFilter } from "./DialogsChannelsFilter";
import { DialogsSetup } from "./DialogsSetup";
import { MessengersChannelsAlert } from "./MessengersChannelsAlert";
import { SearchBarSelectMenu } from "./SearchBarSelectMenu";
import { useChatsSelection } from "./useChatsSelection";

declare module "@/core/navigation" {
  interface Routes {
    /** `selectMode` is set by the pencil button beside the tabs. */
    Dialogs: { selectMode?: boolean };
  }
}

/** The chats with customers, from all channels. */
export function DialogsScreen({ navigation, route }: ScreenProps<"Dialogs">) {
  const dispatch = useAppDispatch();
  // A missing `selectMode` counts as off, but the parameters themselves must be an object.
  const { selectMode = false } = route.params;
  const list = useSearchableList(chatsList);
  const filter = useTypeSelector(chatsList.filter);
  const isConnected = useTypeSelector((state) => state.messages.connected);
  // A change of this value makes the screen refresh its first page even if it stays in sight.
  const connections = useTypeSelector((state) => state.messages.connections);
  // The hook switches the mode through the route too, so the button beside the tabs and the
  // selection can't disagree.
  const selection = useChatsSelection(selectMode, (isOn) => navigation.setParams({ selectMode: isOn }));
  // One value for the whole list, so all rows slide together.
  const [animatedValue] = useSlide(selectMode, { duration: 200 });

  // Without filters, an empty list that is loaded and accessible means a store without chats, and
  // the setup page is shown. Otherwise the plain empty picture appears, so that nobody is asked to
  // set up chats because of a filter or a pending load.
  const isNarrowed = hasFilters(filter);
  const { browsed } = list;

  // The web socket delivers messages only while a chat screen is in front and the connection is open.
  useOnSight(() => browsed.refreshPage(1), connections);

  // A tap toggles the chat in select mode and opens it otherwise.
  const press = ({ id }: Chat) => (selectMode ? selection.toggle(id) : navigation.navigate("Dialog", { id }));
  // Rows call this only outside select mode. The pressed chat is marked in the same step, so it
  // needs no second tap.
  const select = useStableCallback(({ id }: Chat) => {
    selection.toggle(id);
    navigation.setParams({ selectMode: true });
  });

  return (
    <SearchableList
      list={list}
      renderItem={(chat, onPress) => (
        <DialogRow
          item={chat}
          onPress={onPress}
          onLongPress={select}
          selectMode={selectMode}
          isSelected={selection.selected.includes(chat.id)}
          animatedValue={animatedValue}
        />
      )}
      onPress={press}
      header={<MessengersChannelsAlert />}
      selectMode={selectMode}
      renderSelectRow={() => <SearchBarSelectMenu selection={selection} />}
      filtersRow={
        <FiltersRow
          filtersClick={() => navigation.navigate("DialogsFilters")}
          hasFilters={hasFilters(filter, ["type"])}
          rightComponent={isConnected && <DialogsChannelsFilter />}
          rightTitle={list.noAccess ? undefined : `${strings.connecting}...`}
        />
      }
      empty={
        isNarrowed || browsed.refreshing || list.noAccess ? (
          {
            image: chatsPicture,
            hasFilters: isNarrowed,
            removeFilters: () => dispatch(resetFilter(FiltersNames.Dialogs)),
          }
        ) : (
          <DialogsSetup />
        )
      }
    />
  );
}
