import type { ScreenProps } from "@/core/navigation";
import type { Ticket } from "@/data/messages/ticket";
import { ExistingTicket } from "./ExistingTicket";
import { NewTicket } from "./NewTicket";

declare module "@/core/navigation" {
  interface Routes {
    Ticket: {
      /** Missing for a new ticket. */
      id?: Ticket["id"];
    };
  }
}

/** A support ticket. The form of a new one becomes its conversation as soon as it is sent. */
export function TicketScreen({ navigation, route }: ScreenProps<"Ticket">) {
  const { id } = route.params;
  if (id) return <ExistingTicket id={Number(id)} />;
  return <NewTicket onCreated={(ticket) => navigation.setParams({ id: ticket.id })} />;
}
