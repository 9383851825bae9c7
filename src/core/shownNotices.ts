import { device } from "@/platform/device";
import { type Notice, notices } from "@/platform/notices";

/** What the user is looking at now. */
interface Shown {
  order_id?: number;
  ticket_id?: number;
  chat_id?: number;
  supply_id?: number;
  /** The list of advertising campaigns, which is where notices of all of them lead. */
  advertising_campaign?: boolean;
  path?: { screen: string; params: { id?: unknown } };
}

/** Takes the notices that lead to what is shown off the phone's screen. */
export async function removeDisplayedNotifications(shown: Shown) {
  try {
    const ids = (await notices.list()).filter(({ data }) => leadsTo(data, shown)).map(({ id }) => id);
    if (!ids.length) return;
    if (device.os === "ios") await notices.changeBadge(-ids.length);
    await notices.cancel(ids);
  } catch {
    // A notice that stays harms nobody.
  }
}

const idFields = ["order_id", "ticket_id", "chat_id", "supply_id"] as const;

function leadsTo(data: Notice["data"], shown: Shown): boolean {
  return (
    idFields.some((field) => data[field] && Number(data[field]) === shown[field]) ||
    Boolean(shown.advertising_campaign && data.advertising_campaign_id) ||
    Boolean(shown.path && data.path && isPathTo(data.path, shown.path))
  );
}

function isPathTo(text: string, { screen, params }: NonNullable<Shown["path"]>): boolean {
  try {
    const path = JSON.parse(text);
    return path.screen === screen && path.params?.id === params.id;
  } catch {
    return false;
  }
}
