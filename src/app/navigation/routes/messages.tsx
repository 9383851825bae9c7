import type { Chat } from "@/data/messages/chat";
import type { Feedback } from "@/data/messages/feedbacks";
import type { Ticket } from "@/data/messages/ticket";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { strings } from "@/texts/strings";
import { filtersHeader, header, idOfParams, titleOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    Dialogs: { selectMode?: boolean };
    FeedbacksOverview: undefined;
    Tickets: undefined;
    Dialog: { id: Chat["id"]; fromOrder?: boolean };
    DialogsFilters: ResetParams;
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
  Dialogs: { getComponent: () => PlainScreen, options: tab(strings.dialogs), initialParams: { selectMode: false } },
  FeedbacksOverview: { getComponent: () => PlainScreen, options: tab(strings.feedback.title) },
  Tickets: { getComponent: () => PlainScreen, options: tab(strings.goToTicket) },
};

export const messageRoutes = {
  Dialog: { getComponent: () => PlainScreen, options: header(titleOfParams), getId: idOfParams },
  DialogsFilters: { getComponent: () => PlainScreen, options: filtersHeader },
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
