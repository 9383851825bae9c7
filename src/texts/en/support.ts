/**
 * Provides the texts for getting help and giving feedback: the expert chat, the empty ticket, the
 * rating of a ticket and the rating of the app. When the chat is unavailable, its text sends the
 * user to a ticket instead.
 */
export const jivo = {
  name: "Chat with experts",
  description: "Quick answers to short questions about the service.",
  notAvailable: "The chat is not available on this device. Please create a ticket.",
};

export const emptyTicket = {
  toCreateTicket: "To create a ticket:",
  createDiscription: "Describe the problem in detail and attach a screenshot of the page where it appears",
};

/**
 * `reopenDescription` starts with "Or" because it continues `description`: the user either rates
 * the ticket, which archives it, or writes a message, which reopens it. The comment is optional
 * except with a low rank, when `emptyComentError` applies.
 */
export const ticketRate = {
  description:
    "If your problem was solved please rank our support team. Enter your comment below and click on the icon. Your ticket will be moved to the archive.",
  reopenDescription: "Or type a text and press SEND to reopen the ticket.",
  ticketArchived: "Ticket archived. Your review and rank:",
  emptyComentError: "Comment is necessary if the rank is low.",
  acceptButton: "Mark as completed.",
};

/** The sheet that asks for a rating of the app. */
export const rate = {
  title: "How do you like the app?",
  text: {
    ios: "We are glad that you like the Tarvelo app! Share your experience in the App Store.",
    android: "We are glad that you like the Tarvelo app! Share your experience in the Google Play.",
  },
  placeholder: "Tell us what we can improve",
  very_bad: "Very bad",
  bad: "Bad",
  normal: "Okay",
  good: "Good",
  very_good: "Excellent",
  ticketSubject: "Feedback on the mobile application",
  estimate: "Estimate",
  hideForever: "Don’t ask again",
};
