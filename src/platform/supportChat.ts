import { DeviceEventEmitter, NativeModules } from "react-native";
import type { PushMessage } from "./push";
import { settings } from "./settings";

interface ChatContact {
  name?: string | null;
  email?: string | null;
  phone?: string | null;
  /** Notes for the support team. */
  brief: string;
}

interface AndroidChat {
  setClientInfo(name: string, email: string, phone: string, brief: string): void;
  openJivoSdk(): void;
  sendPush(message: unknown): void;
}

interface AppleChat {
  startUp(widgetId: string, email?: string | null): void;
  setContactInfo(contact: ChatContact): void;
  presentChattingUI(): void;
  shutDown(): void;
  setPushToken(token: string): void;
}

/** The live chat with the platform's support team. Its native modules are missing in some builds. */
export const supportChat = {
  isAvailable: (): boolean => Boolean(android ?? apple),
  /** Throws if the build has no chat. */
  start(contact: ChatContact) {
    const { name, email, phone, brief } = contact;
    if (android) return android.setClientInfo(name ?? "", email ?? "", phone ?? "", brief);
    if (!apple) throw new Error("This build has no support chat");
    apple.startUp(settings.JIVO_WIDGET_ID, email);
    apple.setContactInfo(contact);
  },
  open() {
    if (android) android.openJivoSdk();
    else apple?.presentChattingUI();
  },
  stop: () => apple?.shutDown(),
  /** On Android the chat's module shows the chat's pushes itself. */
  passPush: (message: PushMessage) => android?.sendPush(message.original),
  setApnsToken: (token: string) => apple?.setPushToken(token),
  onUnread(listener: (isUnread: boolean) => void) {
    const subscription = DeviceEventEmitter.addListener("onMessagesUnread", listener);
    return () => subscription.remove();
  },
};

const android: AndroidChat | undefined = NativeModules.JivoModule ?? undefined;
const apple: AppleChat | undefined = NativeModules.JivoSDK ?? undefined;
