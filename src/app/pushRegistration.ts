import { requestNotificationsPermission } from "@/core/permissions";
import type { CompoundAction } from "@/core/state";
import { createUserMobileClients } from "@/data/account/mobileClients";
import { device } from "@/platform/device";
import { push } from "@/platform/push";
import { supportChat } from "@/platform/supportChat";

/** Has pushes for the current user sent to this phone, also when its push token changes. Gives what stops it. */
export const registerForPushes = (): CompoundAction<() => void> => (dispatch) => {
  let isOver = false;
  let registered: string | undefined;
  const register = (uid?: string) => {
    // The phone's very first token is told as a new one, too.
    if (!uid || uid === registered || isOver) return;
    registered = uid;
    const installation = {
      uid,
      os_type: device.os === "ios" ? "rn_ios" : "rn_android",
      device_id: device.id,
      version: device.appVersion,
      version_code: device.buildNumber,
    } as const;
    // The next sign-in tries again.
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
