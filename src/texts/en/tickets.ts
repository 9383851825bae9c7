/** Questions to the technical support. */
export const tickets = {
  goToTicket: "Support",
  ticketTitle: "Ticket",
  functionalityBroken: "Is functionality broken?",
  ticketsNotFound: "Create a ticket to technical support if you did not find the answer in the Documentation",

  ticketwaiting: "Waiting for your reply",
  ticketopen: "In process",
  ticketclosed: "Closed",
  ticketarchived: "Archived",

  createTicketTitle: "Create ticket",
  selectTicketTag: "Select ticket tag",
  selectCategory: "Select a category",
  selectSubcategory: "Select a subcategory",
  ticketRatePlaceholder: "Write a comment",
  headlinePlaceholder: "Write the title of ticket",
};
