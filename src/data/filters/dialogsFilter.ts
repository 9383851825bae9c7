import { strings } from "@/texts/strings";

export const DialogsTypes = {
  ONLINE: "Channel::OnlineChannel",
  WHATS_APP: "Channel::WhatsAppChannel",
  TELEGRAM: "Channel::TelegramChannel",
  VIBER: "Channel::ViberChannel",
  INSTAGRAM: "Channel::InstagramChannel",
  VK: "Channel::VkChannel",
} as const;
export type DialogsTypes = (typeof DialogsTypes)[keyof typeof DialogsTypes];

/** For example, "whats_app" gives "Channel::WhatsAppChannel". */
export const typeOfChannel = (handle: string): DialogsTypes | undefined =>
  DialogsTypes[handle.toUpperCase() as keyof typeof DialogsTypes];

export type DialogsFilter = {
  unanswered: boolean;
  unreaded: boolean;
  type: DialogsTypes | undefined;
};

export const dialogsDefaults: DialogsFilter = { unanswered: false, unreaded: false, type: undefined };

export const dialogsTypes: { label: string; filterString?: DialogsTypes }[] = [
  { label: strings.dialogFilters.allDialogs },
  { label: strings.dialogFilters.onlineChat, filterString: DialogsTypes.ONLINE },
  { label: strings.messengersChannels.whats_app, filterString: DialogsTypes.WHATS_APP },
  { label: strings.messengersChannels.telegram, filterString: DialogsTypes.TELEGRAM },
  { label: strings.messengersChannels.viber, filterString: DialogsTypes.VIBER },
  { label: strings.messengersChannels.instagram, filterString: DialogsTypes.INSTAGRAM },
  { label: strings.dialogFilters.vk, filterString: DialogsTypes.VK },
];

export const dialogsUnreadedSorts = [
  { key: false, title: strings.all },
  { key: true, title: strings.dialogFilters.unread },
];

export const dialogsUnansweredSorts = [
  { key: false, title: strings.all },
  { key: true, title: strings.dialogFilters.unanswered },
];
