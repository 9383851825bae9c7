import type { Feedback } from "@/data/messages/feedbacks";
import type { Ticket } from "@/data/messages/ticket";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { DialogScreen } from "@/screens/messages/chats/DialogScreen";
import { DialogsFiltersScreen } from "@/screens/messages/chats/DialogsFiltersScreen";
import { DialogsScreen } from "@/screens/messages/chats/DialogsScreen";
import { OneDialogTitle } from "@/screens/messages/chats/OneDialogTitle";
import { strings } from "@/texts/strings";
import { filtersHeader, header, idOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";
import { framed } from "../ScreenFrame";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    FeedbacksOverview: undefined;
    Tickets: undefined;
    Ticket: {
      /** None for a new ticket. */
      id?: Ticket["id"];
    };
    Feedbacks: undefined;
    FeedbackDialog: { feedbackId: Feedback["id"] };
    FeedbacksFilters: ResetParams;
    FeedbacksProductsRating: undefined;
    FeedbacksProductsRatingFilters: ResetParams;
  }
}

export const messageTabs = {
  Dialogs: { getComponent: () => DialogsScreen, options: tab(strings.dialogs), initialParams: { selectMode: false } },
  FeedbacksOverview: { getComponent: () => PlainScreen, options: tab(strings.feedback.title) },
  Tickets: { getComponent: () => PlainScreen, options: tab(strings.goToTicket) },
};

export const messageRoutes = {
  Dialog: { getComponent: () => DialogScreen, options: { header: framed(OneDialogTitle as never) }, getId: idOfParams },
  DialogsFilters: { getComponent: () => DialogsFiltersScreen, options: filtersHeader },
  Ticket: {
    getComponent: () => PlainScreen,
    options: header(({ id }) => (id ? `${strings.ticketTitle} #${id}` : strings.createTicketTitle)),
    getId: idOfParams,
  },
  Feedbacks: { getComponent: () => PlainScreen, options: header(strings.feedback.title, { look: "flat" }) },
  FeedbacksProductsRating: {
    getComponent: () => PlainScreen,
    options: header(strings.feedback.overview.productRating, { look: "flat" }),
  },
  FeedbackDialog: { getComponent: () => PlainScreen, options: header(strings.feedback.dialog.title) },
  FeedbacksFilters: { getComponent: () => PlainScreen, options: filtersHeader },
  FeedbacksProductsRatingFilters: { getComponent: () => PlainScreen, options: filtersHeader },
};
