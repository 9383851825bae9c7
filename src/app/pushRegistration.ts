import { requestNotificationsPermission } from "@/core/permissions";
import type { CompoundAction } from "@/core/state";
import { createUserMobileClients } from "@/data/account/mobileClients";
import { device } from "@/platform/device";
import { push } from "@/platform/push";
import { supportChat } from "@/platform/supportChat";

/** Registers this phone's push token for the current user, now and whenever the token changes. Returns what stops this. */
export const registerForPushes = (): CompoundAction<() => void> => (dispatch) => {
  let isOver = false;
  let registered: string | undefined;
  const register = (uid?: string) => {
    // The first token arrives twice: from `getToken` and as a refresh.
    if (!uid || uid === registered || isOver) return;
    registered = uid;
    const installation = {
      uid,
      os_type: device.os === "ios" ? "rn_ios" : "rn_android",
      device_id: device.id,
      version: device.appVersion,
      version_code: device.buildNumber,
    } as const;
    // The next sign-in registers again.
    dispatch(createUserMobileClients(installation)).catch(() => undefined);
  };

  const stopRefreshing = push.onTokenRefresh(register);
  askPermission()
    .catch(() => undefined)
    .then(push.getToken)
    .then(register)
    .catch(() => undefined);

  return () => {
    isOver = true;
    stopRefreshing();
  };
};

const ANDROID_13 = 33;

async function askPermission() {
  if (device.os === "ios") {
    await push.requestPermission();
    const token = await push.getApnsToken();
    if (token) supportChat.setApnsToken(token);
  } else if (device.androidLevel >= ANDROID_13) await requestNotificationsPermission();
}
