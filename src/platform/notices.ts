import * as Notifications from "expo-notifications";
import { Platform } from "react-native";
import { createArrivals } from "./arrivals";
import { attempt } from "./attempt";
import { keptPushes } from "./keptPushes";
import { storage } from "./storage";
import { textsOf } from "./textsOf";

/** A notice that the phone shows outside the app. */
export interface Notice {
  id: string;
  title?: string;
  body?: string;
  data: Record<string, string>;
  sound?: string;
  /** Android's channel, where it is known: not for notices that other packages show. */
  channel?: string;
}

export const notices = {
  /** Must have ended before Android shows the first notice. */
  async createChannel(id: string, name: string) {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      enableLights: false,
      enableVibrate: true,
      sound: "default",
      importance: Notifications.AndroidImportance.HIGH,
    });
  },
  async show({ id, title, body, data, sound, channel }: Notice) {
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: { title, body, data, sound: sound ?? Platform.OS === "android" },
      trigger: Platform.OS === "android" && channel ? { channelId: channel } : null,
    });
  },
  /** A push that comes while the app is away. An iPhone lists it with all its data. */
  keepPush(push: Pick<Notice, "title" | "body" | "data">) {
    if (Platform.OS === "android") keptPushes.add(push);
  },
  async list(): Promise<Notice[]> {
    const shown = await Notifications.getPresentedNotificationsAsync();
    return shown.map((notification) => {
      const notice = toNotice(notification);
      return { ...notice, data: { ...keptPushes.dataOf(notice, notification.date), ...notice.data } };
    });
  },
  async cancel(ids: string[]) {
    await Promise.all(ids.map((id) => Notifications.dismissNotificationAsync(id)));
  },
  /** The user taps a notice, of the app itself or of a push. */
  onPress: (listener: (notice: Notice) => void) => presses.on(listener),
  /** The notice that started the app, or was tapped while nobody listened. Given out once. */
  takeInitial(): Notice | undefined {
    const notice = presses.takeWaiting();
    if (notice) storage.write(LAST_STARTER, notice.id);
    return notice;
  },
  async setBadge(count: number) {
    // Android takes all notices away with the badge: it stays until none is left.
    if (Platform.OS === "android" && count === 0 && (await notices.list()).length > 0) return;
    await Notifications.setBadgeCountAsync(count);
  },
  /** Counts up or down, never below 0. */
  changeBadge(by: number): Promise<void> {
    const change = async () => notices.setBadge(Math.max(0, (await Notifications.getBadgeCountAsync()) + by));
    // One after the other: each begins with what the former has left.
    lastChange = lastChange.then(change, change);
    return lastChange;
  },
};

let lastChange = Promise.resolve();

const presses = createArrivals<Notice>();
const LAST_STARTER = "lastStartingNotice";

Notifications.setNotificationHandler({
  // What to do with a push that arrives in the foreground is the app's own decision.
  handleNotification: async ({ request }) => ({
    shouldShowBanner: !isPush(request),
    shouldShowList: !isPush(request),
    shouldPlaySound: !isPush(request),
    shouldSetBadge: false,
  }),
});

const starter = attempt(Notifications.getLastNotificationResponse);
// Android repeats it when the app is started anew from the list of recent apps.
if (starter && starter.notification.request.identifier !== storage.read(LAST_STARTER)) handlePress(starter);
Notifications.addNotificationResponseReceivedListener(handlePress);

function handlePress({ actionIdentifier, notification }: Notifications.NotificationResponse) {
  if (actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER) presses.arrived(toNotice(notification));
}

function toNotice({ request }: Notifications.Notification): Notice {
  const { identifier, content, trigger } = request;
  // An iPhone hands out a push's data with what caused the notice.
  const data = content.data ?? (isPush(request) && "payload" in request.trigger ? request.trigger.payload : undefined);
  return {
    id: identifier,
    title: content.title ?? undefined,
    body: content.body ?? undefined,
    data: textsOf(data ?? {}),
    channel: trigger && "channelId" in trigger ? trigger.channelId : undefined,
  };
}

function isPush(
  request: Notifications.NotificationRequest,
): request is Notifications.NotificationRequest & { trigger: Notifications.PushNotificationTrigger } {
  return request.trigger !== null && "type" in request.trigger && request.trigger.type === "push";
}
