import { attemptLater } from "@/platform/attempt";
import { device } from "@/platform/device";
import { type Notice, notices } from "@/platform/notices";
import type { CompoundAction } from "../state";
import { isForStore } from "./isForStore";

/** What the current screen shows, in the fields of a notification's data. */
interface Shown {
  order_id?: number;
  ticket_id?: number;
  chat_id?: number;
  supply_id?: number;
  /** The list of advertising campaigns, which notifications of all campaigns open. */
  advertising_campaign?: boolean;
  /** The chat with the support team, whose SDK uses an Android channel of this name. */
  jivo_sdk_message?: boolean;
  path?: { screen: string; params: { id?: unknown } };
}

/** Removes the phone's notifications that lead to what the current screen shows. */
export const removeDisplayedNotifications =
  (shown: Shown): CompoundAction<Promise<void>> =>
  (_, getState) =>
    attemptLater(async () => {
      const isShown = (notice: Notice) => isForStore(notice.data, getState()) && leadsTo(notice, shown);
      const ids = (await notices.list()).filter(isShown).map(({ id }) => id);
      await remove(ids, device.os === "ios");
    });

export const removeTappedNotice = (id: string) => attemptLater(() => remove([id], true));

/** The phone lists a notification for a while after its removal: a second removal mustn't lower the badge again. */
const removed = new Set<string>();

async function remove(ids: string[], lowersBadge: boolean) {
  const left = ids.filter((id) => !removed.has(id));
  if (!left.length) return;
  for (const id of left) removed.add(id);
  await notices.cancel(left);
  if (lowersBadge) await notices.changeBadge(-left.length);
}

const idFields = ["order_id", "ticket_id", "chat_id", "supply_id"] as const;

function leadsTo({ data, channel }: Notice, shown: Shown): boolean {
  return (
    idFields.some((field) => data[field] && Number(data[field]) === shown[field]) ||
    Boolean(shown.advertising_campaign && data.advertising_campaign_id) ||
    Boolean(shown.jivo_sdk_message && channel === "jivo_sdk_message") ||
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
