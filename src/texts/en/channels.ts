/** Where the store sells. */
export const salesChannels = {
  // The first letter of this key is Cyrillic.
  сhannel: "Sales channel",
  channels: "Sales channels",
  add: "Add channel",
  emptyChannels: "All available channels for the mobile application are connected",
  sellThrough: "Sell on marketplaces, social networks and your own website",
};

/** Where customers write, by the channel's handle. */
export const messengersChannels = {
  telegram: "Telegram",
  viber: "Viber",
  whats_app: "WhatsApp",
  vk: "ВКонтакте",
  email: "Email",
  sms: "SMS",
  avito: "Avito",
  instagram: "Instagram",
  instagram_business: "Instagram Business",
};

/**
 * An invitation to set up dialogs, for when there are none to show: a lead text, four advantages
 * and the label of the button to the settings. The advantages are separate numbered keys and not
 * an array, so a fifth one would also have to be named by the code that shows them.
 */
export const emptyDialogs = {
  setupDialogs:
    "Set up a multi-channel chat in Tarvelo - communicate with customers via WhatsApp, Telegram, Viber, Instagram, VKontakte, Email in one window - send them files and documents",
  dialogsAdvantage1: "Automatically notify the customer about order and delivery statuses",
  dialogsAdvantage2: "Customize unique templates and targeted actions to send them",
  dialogsAdvantage3: "Install messenger widgets and online chat on your website",
  dialogsAdvantage4: "Set up mass mailings via sms and email",
  goToDialogsSettings: "Customize Dialogs",
};
