import * as Notifications from "expo-notifications";
import { Platform } from "react-native";
import { createArrivals } from "./arrivals";
import { attempt } from "./attempt";
import { keptPushes } from "./keptPushes";
import { storage } from "./storage";
import { textsOf } from "./textsOf";

/** A notification in the phone's notification area. */
export interface Notice {
  id: string;
  title?: string;
  body?: string;
  data: Record<string, string>;
  sound?: string;
  /** The Android channel; unknown for notifications that were shown by other packages. */
  channel?: string;
}

export const notices = {
  /** To be awaited before the first notification: Android shows none without a channel. */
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
  /** Keeps the data of a push that arrives in the background, for `list`. iOS lists pushes with their data. */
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
  /** Called when the user taps a notification, whether the app or a push has shown it. */
  onPress: (listener: (notice: Notice) => void) => presses.on(listener),
  /** The notification that started the app, or was tapped before there was a listener. Returned only once. */
  takeInitial(): Notice | undefined {
    const notice = presses.takeWaiting();
    if (notice) storage.write(LAST_STARTER, notice.id);
    return notice;
  },
  async setBadge(count: number) {
    // On Android, clearing the badge also removes all notifications: wait until none is left.
    if (Platform.OS === "android" && count === 0 && (await notices.list()).length > 0) return;
    await Notifications.setBadgeCountAsync(count);
  },
  /** Counts up or down, never below 0. */
  changeBadge(by: number): Promise<void> {
    const change = async () => notices.setBadge(Math.max(0, (await Notifications.getBadgeCountAsync()) + by));
    // In sequence, since each change reads the count that the previous one has set.
    lastChange = lastChange.then(change, change);
    return lastChange;
  },
};

let lastChange = Promise.resolve();

const presses = createArrivals<Notice>();
const LAST_STARTER = "lastStartingNotice";

Notifications.setNotificationHandler({
  // Pushes in the foreground are shown by the app itself, see `push.onMessage`.
  handleNotification: async ({ request }) => ({
    shouldShowBanner: !isPush(request),
    shouldShowList: !isPush(request),
    shouldPlaySound: !isPush(request),
    shouldSetBadge: false,
  }),
});

const starter = attempt(Notifications.getLastNotificationResponse);
// Android reports the same response again when the app is restarted from the list of recent apps.
if (starter && starter.notification.request.identifier !== storage.read(LAST_STARTER)) handlePress(starter);
Notifications.addNotificationResponseReceivedListener(handlePress);

function handlePress({ actionIdentifier, notification }: Notifications.NotificationResponse) {
  if (actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER) presses.arrived(toNotice(notification));
}

function toNotice({ request }: Notifications.Notification): Notice {
  const { identifier, content, trigger } = request;
  // iOS puts the data of a push into `trigger.payload`.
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
