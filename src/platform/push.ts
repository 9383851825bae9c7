import {
  getAPNSToken,
  getMessaging,
  getToken,
  onMessage,
  onTokenRefresh,
  type RemoteMessage,
  requestPermission,
  setBackgroundMessageHandler,
} from "@react-native-firebase/messaging";
import { attempt } from "./attempt";
import { textsOf } from "./textsOf";

export interface PushMessage {
  id: string;
  data: Record<string, string>;
  /** What the phone shows; a message without it is for the app alone. */
  notification?: { title?: string; body?: string; sound?: string };
  /** The message as the push service gave it, for the support chat. */
  original: unknown;
}

/** Messages that servers send to this phone. A build without Firebase's service file gets none. */
export const push = {
  /** The address of this phone for pushes. */
  getToken: async (): Promise<string | undefined> => (service ? await getToken(service) : undefined),
  onTokenRefresh: (listener: (token: string) => void) => (service ? onTokenRefresh(service, listener) : () => {}),
  /** Apple's own address of this phone; none on Android. */
  getApnsToken: async (): Promise<string | undefined> =>
    service ? ((await getAPNSToken(service)) ?? undefined) : undefined,
  /** Asks the owner of an iPhone; Android's question is a permission like others. */
  requestPermission: async () => {
    if (service) await requestPermission(service, { announcement: true });
  },
  /** Messages that arrive while the app is in the foreground. */
  onMessage: (listener: (message: PushMessage) => void) =>
    service ? onMessage(service, (message) => listener(toPush(message))) : () => {},
  /** Messages that arrive while the app is away or not running. To be set once, as the app starts. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => {
    if (service) setBackgroundMessageHandler(service, (message) => handler(toPush(message)));
  },
};

const service = attempt(getMessaging);

function toPush(original: RemoteMessage): PushMessage {
  const { messageId = "", data = {}, notification } = original;
  // An iPhone gives the sound beside the text; the package's types don't know.
  const { sound } = (notification ?? {}) as { sound?: unknown };
  return {
    id: messageId,
    data: textsOf(data),
    notification: notification && {
      title: notification.title,
      body: notification.body,
      sound: typeof sound === "string" ? sound : undefined,
    },
    original,
  };
}
