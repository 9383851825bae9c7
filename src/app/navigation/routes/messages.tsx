import { strings } from "@/texts/strings";
import { later } from "../later";
import { filtersHeader, header, idOfParams, ownHeader } from "../options";
import { BareHeader } from "../ScreenFrame";

export const messageTabs = {
  Dialogs: {
    component: later("DialogsScreen"),
    options: { title: strings.dialogs },
    initialParams: { selectMode: false },
  },
  FeedbacksOverview: { component: later("FeedbacksOverviewScreen"), options: { title: strings.feedback.title } },
  Tickets: { component: later("TicketsScreen"), options: { title: strings.goToTicket } },
};

export const messageRoutes = {
  Dialog: {
    component: later("DialogScreen"),
    options: ownHeader(later("OneDialogTitle", BareHeader)),
    getId: idOfParams,
  },
  DialogsFilters: { component: later("DialogsFiltersScreen"), options: filtersHeader },
  Ticket: {
    component: later("TicketScreen"),
    options: header(({ id }) => (id ? `${strings.ticketTitle} #${id}` : strings.createTicketTitle)),
    getId: idOfParams,
  },
  Feedbacks: { component: later("FeedbacksScreen"), options: header(strings.feedback.title, { isFlat: true }) },
  FeedbacksProductsRating: {
    component: later("FeedbacksProductsRatingScreen"),
    options: header(strings.feedback.overview.productRating, { isFlat: true }),
  },
  FeedbackDialog: { component: later("FeedbackDialogScreen"), options: header(strings.feedback.dialog.title) },
  FeedbacksFilters: { component: later("FeedbacksFiltersScreen"), options: filtersHeader },
  FeedbacksProductsRatingFilters: { component: later("FeedbacksProductsRatingFiltersScreen"), options: filtersHeader },
};
