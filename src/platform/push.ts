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
  /** The notification that the phone shows; a silent push has none. */
  notification?: { title?: string; body?: string; sound?: string };
  /** The unchanged message, for the support chat. */
  original: unknown;
}

/** Push messages. A build without Firebase's service file gets none. */
export const push = {
  /** The token by which servers address this phone. */
  getToken: async (): Promise<string | undefined> => (service ? await getToken(service) : undefined),
  onTokenRefresh: (listener: (token: string) => void) => (service ? onTokenRefresh(service, listener) : () => {}),
  /** Apple's token for this phone; undefined on Android. */
  getApnsToken: async (): Promise<string | undefined> =>
    service ? ((await getAPNSToken(service)) ?? undefined) : undefined,
  /** For iOS. Android asks through `permissions`. */
  requestPermission: async () => {
    if (service) await requestPermission(service, { announcement: true });
  },
  /** Messages that arrive while the app is in the foreground. */
  onMessage: (listener: (message: PushMessage) => void) =>
    service ? onMessage(service, (message) => listener(toPush(message))) : () => {},
  /** For messages that arrive in the background or while the app is closed. Must be set as the app starts. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => {
    if (service) setBackgroundMessageHandler(service, (message) => handler(toPush(message)));
  },
};

const service = attempt(getMessaging);

function toPush(original: RemoteMessage): PushMessage {
  const { messageId = "", data = {}, notification } = original;
  // iOS adds `sound`, which the package's types lack.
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
