/** Chats with customers, and their reviews. */
export const messages = {
  dialogs: "Dialogs",
  dialogsSettings: "Dialogs settings",
  connecting: "Connecting",
  // The id goes in as it is, number or string, so 57 and "57" both read "Chat № 57".
  unknownClient: (id: string | number) => `Chat № ${id}`,
  deleteDialog: "Delete dialog?",
  deleteSelectedDialogs: "Delete selected dialogs?",

  goToDialog: "Go to Dialog",
  goToLastOrder: "Go to last order",
  goToClient: "Go to Client",

  dialogInputPlaceholder: "Type a text...",
  attachment: "Attachment",
  photo: "Photo",
  video: "Video",
  audioMessage: "Audio message",
  file: "File",

  removedManager: "Manager was removed",
  autoSms: "Auto SMS",
  autoMessage: "Auto message",
  fromVk: "From VK app",
  fromWhatsApp: "From WhatsApp app",
  fromInstagramApp: "From Instagram app",
  fromAvitoApp: "From Avito app",

  withComment: "With a comment",

  ticketAttachmentAdd: "Add attachment",
  /** When a message was written. */
  messageTime: {
    // The time must come already formatted: "08:30" gives "Today at 08:30".
    today: (time: string) => `Today at ${time}`,
    yesterday: (time: string) => `Yesterday at ${time}`,
    // The day is an index counted from Sunday as 0, as in Date.getDay, so 1 with "08:30" gives
    // "Monday at 08:30". A number outside 0–6 would print "undefined", so the order of the names
    // must not change.
    weekday: ({ day, time }: { day: number; time: string }) =>
      `${["Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"][day]} at ${time}`,
  },
  byteUnits: ["Bytes", "KB", "MB", "GB"],
};
