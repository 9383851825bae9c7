import { View } from "react-native";
import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import type { ScreenProps } from "@/core/navigation";
import { TARVELO_WEBSITE_DOMAIN } from "@/core/requests/addresses";
import { ticketsList } from "@/data/messages/tickets";
import { ShadowLine } from "@/kit/header/ShadowLine";
import { PagedList } from "@/kit/lists/PagedList";
import { usePagedList } from "@/kit/lists/usePagedList";
import { ActionButton } from "@/kit/sharedComponentsIndex";
import { openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import ticketsPicture from "../../../../assets/empty-list/tickets.png";
import { TicketRow } from "./TicketRow";
import { TicketsListHeader } from "./TicketsListHeader";

declare module "@/core/navigation" {
  interface Routes {
    Tickets: undefined;
  }
}

/** The store's tickets to the platform's support team. */
export function TicketsScreen({ navigation }: ScreenProps<"Tickets">) {
  const list = usePagedList(ticketsList);
  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();

  return (
    <View style={{ flex: 1, backgroundColor: colors.screenBackground }}>
      <ShadowLine />
      {isButtonVisible && (
        <ActionButton label={strings.createTicketTitle} onPress={() => navigation.navigate("Ticket", {})} />
      )}
      <PagedList
        list={list}
        header={<TicketsListHeader />}
        renderItem={(ticket) => <TicketRow {...ticket} />}
        bottom={96}
        onScroll={onScroll}
        empty={{
          image: ticketsPicture,
          text: strings.functionalityBroken,
          secondaryText: strings.ticketsNotFound,
          buttonText: strings.documentation,
          onPress: () => openUrl(`${TARVELO_WEBSITE_DOMAIN}/collection/documentation`),
        }}
      />
    </View>
  );
}
