import type { Feedback } from "@/data/messages/feedbacks";
import type { Ticket } from "@/data/messages/ticket";
import { DialogScreen } from "@/screens/messages/chats/DialogScreen";
import { DialogsFiltersScreen } from "@/screens/messages/chats/DialogsFiltersScreen";
import { DialogsScreen } from "@/screens/messages/chats/DialogsScreen";
import { OneDialogTitle } from "@/screens/messages/chats/OneDialogTitle";
import { FeedbacksFiltersScreen } from "@/screens/messages/reviews/FeedbacksFiltersScreen";
import { FeedbacksOverviewScreen } from "@/screens/messages/reviews/FeedbacksOverviewScreen";
import { FeedbacksProductsRatingFiltersScreen } from "@/screens/messages/reviews/FeedbacksProductsRatingFiltersScreen";
import { FeedbacksProductsRatingScreen } from "@/screens/messages/reviews/FeedbacksProductsRatingScreen";
import { FeedbacksScreen } from "@/screens/messages/reviews/FeedbacksScreen";
import { TicketsScreen } from "@/screens/messages/tickets/TicketsScreen";
import { strings } from "@/texts/strings";
import { filtersHeader, header, idOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";
import { framed } from "../ScreenFrame";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    Ticket: {
      /** None for a new ticket. */
      id?: Ticket["id"];
    };
    FeedbackDialog: { feedbackId: Feedback["id"] };
  }
}

export const messageTabs = {
  Dialogs: { getComponent: () => DialogsScreen, options: tab(strings.dialogs), initialParams: { selectMode: false } },
  FeedbacksOverview: { getComponent: () => FeedbacksOverviewScreen, options: tab(strings.feedback.title) },
  Tickets: { getComponent: () => TicketsScreen, options: tab(strings.goToTicket) },
};

export const messageRoutes = {
  Dialog: { getComponent: () => DialogScreen, options: { header: framed(OneDialogTitle as never) }, getId: idOfParams },
  DialogsFilters: { getComponent: () => DialogsFiltersScreen, options: filtersHeader },
  Ticket: {
    getComponent: () => PlainScreen,
    options: header(({ id }) => (id ? `${strings.ticketTitle} #${id}` : strings.createTicketTitle)),
    getId: idOfParams,
  },
  Feedbacks: { getComponent: () => FeedbacksScreen, options: header(strings.feedback.title, { look: "flat" }) },
  FeedbacksProductsRating: {
    getComponent: () => FeedbacksProductsRatingScreen,
    options: header(strings.feedback.overview.productRating, { look: "flat" }),
  },
  FeedbackDialog: { getComponent: () => PlainScreen, options: header(strings.feedback.dialog.title) },
  FeedbacksFilters: { getComponent: () => FeedbacksFiltersScreen, options: filtersHeader },
  FeedbacksProductsRatingFilters: { getComponent: () => FeedbacksProductsRatingFiltersScreen, options: filtersHeader },
};
