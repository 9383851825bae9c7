/** Chats with customers, and their reviews. */
export const messages = {
  dialogs: "Dialogs",
  dialogsSettings: "Dialogs settings",
  connecting: "Connecting",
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
};
