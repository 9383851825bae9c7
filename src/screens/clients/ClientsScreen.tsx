import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import type { ScreenProps } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { createRightSelector } from "@/core/session/rights";
import { useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import { clientsList } from "@/data/clients/clients";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { ActionButton } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import clientsPicture from "../../../assets/empty-list/clients.png";
import { ClientRow } from "./ClientRow";

declare module "@/core/navigation" {
  interface Routes {
    Clients: undefined;
    /** The list for choosing the client of a new order. */
    ClientList: { clientChose: (client: Client) => void };
  }
}

export function ClientsScreen({ navigation, route }: ScreenProps<"ClientList">) {
  const { clientChose } = route.params;
  const list = useSearchableList(clientsList);
  const mayCreate = useTypeSelector(createRightSelector("clients_editing"));
  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();

  const choose = (client: Client) => {
    clientChose?.(client);
    whenInSight(navigation, navigation.goBack);
  };

  return (
    <SearchableList
      list={list}
      renderItem={(client, press) => <ClientRow item={client} onPress={press} />}
      onPress={clientChose ? choose : ({ id }) => navigation.navigate("ClientPreview", { clientId: id })}
      getItemType={({ client_tags }) => (client_tags?.some(({ attached }) => attached) ? "tagged" : "plain")}
      onScroll={onScroll}
      empty={{
        image: clientsPicture,
        text: strings.emptyClientsListMain,
        secondaryText: strings.emptyClientsListDesc,
      }}
    >
      {isButtonVisible && mayCreate && !list.noAccess && (
        <ActionButton
          label={strings.createClient}
          onPress={() =>
            navigation.navigate("CreateClient", { onResult: clientChose ? choose : list.found.refreshQuietly })
          }
        />
      )}
    </SearchableList>
  );
}
