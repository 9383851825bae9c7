/*
 * Joins the route groups into two services. In messages, the dialog and review areas run behind
 * the token check, while uploads and samples are mounted without it; ticketApi brings its own
 * check.
 */
import { uploadRoutes } from "../site/uploads";
import { channelRoutes } from "./channels";
import { chatRoutes } from "./chatRoutes";
import { feedbackChatRoutes, feedbackTotals } from "./feedbackRoutes";
import { sampleRoutes } from "./samples";
import { findStoreOfToken, messageRoutes } from "./session";
import { ticketApi, ticketFiles } from "./ticketRoutes";
import { directUploads } from "./uploads";

/**
 * Returns a new router on each call, with the check registered first because Hono runs handlers in
 * the order of registration.
 */
const withToken = () => messageRoutes().use(findStoreOfToken("messages"));

/** The messaging service. Each area has a file and a line here. */
export const messages = messageRoutes()
  .route("/api/messengers/dialog/v1", withToken().route("/", channelRoutes).route("/", chatRoutes))
  .route("/api/messengers/dialog/v3", withToken().route("/", feedbackChatRoutes))
  .route("/api/my_orders/feedbacks", withToken().route("/", feedbackTotals))
  .route("/", directUploads)
  .route("/", uploadRoutes)
  .route("/", sampleRoutes);

export const ticketService = messageRoutes().route("/api", ticketApi).route("/", ticketFiles);
