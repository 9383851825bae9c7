import { useState } from "react";
import { sendInTurn } from "@/core/requests/turns";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import {
  type MobileClient,
  type NotificationSettings,
  selectCurrentMobileClient,
  updateMobileClient,
} from "@/data/account/mobileClients";

/** Applies a switch to the current settings. */
type Change = (now: NotificationSettings) => NotificationSettings;

/** The push settings of this phone for the current store. A change shows at once, and is undone if its request fails. */
export function usePushSettings() {
  const dispatch = useAppDispatch();
  const client = useTypeSelector(selectCurrentMobileClient);
  /** The changes whose requests are running. */
  const [changes, setChanges] = useState<readonly Change[]>([]);
  const settings = changes.reduce((now, changeOf) => Object.assign(now, changeOf(now)), { ...settingsOf(client) });

  const change = async (changeOf: Change) => {
    setChanges((now) => [...now, changeOf]);
    await dispatch(send(changeOf)).catch(() => undefined);
    setChanges((now) => now.filter((other) => other !== changeOf));
  };

  return {
    client,
    settings,
    switchOption: (option: NotificationSettings) => change(() => option),
    /** Turns the pushes for an order status on or off. Statuses are named by their permalinks. */
    switchStatus: (status: Record<string, boolean>) => change((now) => withStatus(now, status)),
  };
}

const settingsOf = (client?: MobileClient): NotificationSettings => client?.notification_settings ?? {};

/** The statuses are sent as a whole list, so each change waits for the answer to the previous one. */
const send =
  (changeOf: Change): CompoundAction<Promise<unknown>> =>
  (dispatch, getState) =>
    sendInTurn(`${getState().loginData.sessionNumber} pushSettings`, async () => {
      const client = selectCurrentMobileClient(getState());
      if (client) await dispatch(updateMobileClient({ id: client.id, data: changeOf(settingsOf(client)) }));
    });

function withStatus({ orders_active_statuses = [] }: NotificationSettings, status: Record<string, boolean>) {
  const others = orders_active_statuses.filter((permalink) => !(permalink in status));
  const added = Object.keys(status).filter((permalink) => status[permalink]);
  return { orders_active_statuses: [...others, ...added] };
}
