import { DialogScreen } from "@/screens/messages/chats/DialogScreen";
import { DialogsFiltersScreen } from "@/screens/messages/chats/DialogsFiltersScreen";
import { DialogsScreen } from "@/screens/messages/chats/DialogsScreen";
import { OneDialogTitle } from "@/screens/messages/chats/OneDialogTitle";
import { FeedbackDialogScreen } from "@/screens/messages/reviews/FeedbackDialogScreen";
import { FeedbacksFiltersScreen } from "@/screens/messages/reviews/FeedbacksFiltersScreen";
import { FeedbacksOverviewScreen } from "@/screens/messages/reviews/FeedbacksOverviewScreen";
import { FeedbacksProductsRatingFiltersScreen } from "@/screens/messages/reviews/FeedbacksProductsRatingFiltersScreen";
import { FeedbacksProductsRatingScreen } from "@/screens/messages/reviews/FeedbacksProductsRatingScreen";
import { FeedbacksScreen } from "@/screens/messages/reviews/FeedbacksScreen";
import { TicketScreen } from "@/screens/messages/tickets/TicketScreen";
import { TicketsScreen } from "@/screens/messages/tickets/TicketsScreen";
import { strings } from "@/texts/strings";
import { filtersHeader, header, idOfParams, ownHeader } from "../options";

export const messageTabs = {
  Dialogs: {
    getComponent: () => DialogsScreen,
    options: { title: strings.dialogs },
    initialParams: { selectMode: false },
  },
  FeedbacksOverview: { getComponent: () => FeedbacksOverviewScreen, options: { title: strings.feedback.title } },
  Tickets: { getComponent: () => TicketsScreen, options: { title: strings.goToTicket } },
};

export const messageRoutes = {
  Dialog: {
    getComponent: () => DialogScreen,
    options: ownHeader(() => OneDialogTitle),
    getId: idOfParams,
  },
  DialogsFilters: { getComponent: () => DialogsFiltersScreen, options: filtersHeader },
  Ticket: {
    getComponent: () => TicketScreen,
    options: header(({ id }) => (id ? `${strings.ticketTitle} #${id}` : strings.createTicketTitle)),
    getId: idOfParams,
  },
  Feedbacks: { getComponent: () => FeedbacksScreen, options: header(strings.feedback.title, { isFlat: true }) },
  FeedbacksProductsRating: {
    getComponent: () => FeedbacksProductsRatingScreen,
    options: header(strings.feedback.overview.productRating, { isFlat: true }),
  },
  FeedbackDialog: {
    getComponent: () => FeedbackDialogScreen,
    options: header(strings.feedback.dialog.title),
    getId: idOfParams,
  },
  FeedbacksFilters: { getComponent: () => FeedbacksFiltersScreen, options: filtersHeader },
  FeedbacksProductsRatingFilters: { getComponent: () => FeedbacksProductsRatingFiltersScreen, options: filtersHeader },
};
