import { useState } from "react";
import { sendInTurn } from "@/core/requests/turns";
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
  /** What is on its way. */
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
    /** Adds an order's status, by its permalink, to those that are told about, or takes it out. */
    switchStatus: (status: Record<string, boolean>) => change((now) => withStatus(now, status)),
  };
}

const settingsOf = (client?: MobileClient): NotificationSettings => client?.notification_settings ?? {};

/** Statuses are sent as a whole list, so a change waits for the answer to the one before. */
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
