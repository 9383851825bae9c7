/*
 * Records calls to the support chat instead of opening one. Only the demo counts as having a chat:
 * elsewhere `start` throws, as it does in a phone build without the native modules.
 */
import { chatUnreadChanged, record } from "./phone.web";
import { settings } from "./settings";

export const supportChat: typeof import("./supportChat").supportChat = {
  isAvailable: () => settings.demo,
  start: (contact) => {
    if (!settings.demo) throw new Error("A browser has no support chat");
    record("supportChat", "start", contact);
  },
  open: () => record("supportChat", "open"),
  stop: () => record("supportChat", "stop"),
  passPush: (message) => record("supportChat", "passPush", message.original),
  setApnsToken: (token) => record("supportChat", "setApnsToken", token),
  onUnread: (listener) => chatUnreadChanged.on(listener),
};
