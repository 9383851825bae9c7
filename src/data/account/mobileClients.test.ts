import { cleanAllUsersCredentials, cleanUserCredential } from "@/core/session/credentials";
import { logout, setLoginData } from "@/core/session/session";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  createUserMobileClients,
  createUserMobileClientsThunk,
  mobileClients,
  selectCurrentMobileClient,
  updateMobileClient,
} from "./mobileClients";

const installation = {
  uid: "token",
  os_type: "rn_android",
  device_id: "phone",
  version: "1.0.0",
  version_code: "1",
} as const;

test("each store of the user has a registration with settings of its own", async () => {
  const { dispatch, getState } = openDemoStore({ mobileClients });
  await dispatch(createUserMobileClients(installation));
  const current = selectCurrentMobileClient(getState());
  expect(current).toMatchObject({ account_id: 1, user_id: 1, uid: "token" });

  await dispatch(updateMobileClient({ id: current?.id ?? 0, data: { orders_tasks: false } }));
  expect(selectCurrentMobileClient(getState())?.notification_settings).toMatchObject({
    orders_tasks: false,
    orders_create: true,
  });
  dispatch(setLoginData({ currentAccountId: 2 }));
  expect(selectCurrentMobileClient(getState())?.notification_settings.orders_tasks).toBe(true);

  // A new push token keeps the settings.
  await dispatch(createUserMobileClients({ ...installation, uid: "new token" }));
  dispatch(setLoginData({ currentAccountId: 1 }));
  expect(selectCurrentMobileClient(getState())).toMatchObject({
    uid: "new token",
    notification_settings: { orders_tasks: false },
  });
});

test("registrations remain after a sign-out, until their user is removed", async () => {
  const { dispatch, getState } = openDemoStore({ mobileClients });
  const [first, ...others] = await dispatch(createUserMobileClients(installation));
  if (!first) throw new Error("There is no registration");
  dispatch(createUserMobileClientsThunk.fulfilled([{ ...first, id: 900, user_id: 2 }], installation));
  dispatch(logout());
  expect(getState().mobileClients.ids).toHaveLength(others.length + 2);
  dispatch(cleanUserCredential(1));
  expect(getState().mobileClients.ids).toEqual([900]);
  dispatch(cleanAllUsersCredentials());
  expect(getState().mobileClients.ids).toEqual([]);
});
