import { startTransition, useOptimistic } from "react";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import {
  type MobileClient,
  type NotificationSettings,
  selectCurrentMobileClient,
  updateMobileClient,
} from "@/data/account/mobileClients";

/** Says what a turned switch changes in the settings as they are. */
type Change = (now: NotificationSettings) => NotificationSettings;

/** What this phone is told by push about the current store. A change shows at once, and goes back alone if it is refused. */
export function usePushSettings() {
  const dispatch = useAppDispatch();
  const client = useTypeSelector(selectCurrentMobileClient);
  const [settings, show] = useOptimistic(settingsOf(client));

  const change = (changeOf: Change) =>
    startTransition(async () => {
      show((now) => ({ ...now, ...changeOf(now) }));
      await inTurn(() => dispatch(send(changeOf, client?.id)));
    });

  return {
    client,
    settings,
    switchOption: (option: NotificationSettings) => change(() => option),
    /** Adds an order's status, by its permalink, to those that are told about, or takes it out. */
    switchStatus: (status: Record<string, boolean>) => change((now) => withStatus(now, status)),
  };
}

const settingsOf = (client?: MobileClient): NotificationSettings => client?.notification_settings ?? {};

const send =
  (changeOf: Change, id?: number): CompoundAction<Promise<unknown>> =>
  async (dispatch, getState) => {
    const client = selectCurrentMobileClient(getState());
    // The user may have gone to another store meanwhile.
    if (!client || client.id !== id) return;
    await dispatch(updateMobileClient({ id, data: changeOf(settingsOf(client)) }));
  };

let lastAnswer: Promise<unknown> = Promise.resolve();

/** Failed requests are repeated, and statuses sent as a whole list: an earlier change must not arrive after a later one. */
function inTurn(task: () => Promise<unknown>) {
  lastAnswer = lastAnswer.then(task).catch(() => undefined);
  return lastAnswer;
}

function withStatus({ orders_active_statuses = [] }: NotificationSettings, status: Record<string, boolean>) {
  const others = orders_active_statuses.filter((permalink) => !(permalink in status));
  const added = Object.keys(status).filter((permalink) => status[permalink]);
  return { orders_active_statuses: [...others, ...added] };
}
