import { device } from "@/platform/device";
import { strings } from "@/texts/strings";
import { createThunk, type RequestMeta, withFields } from "../requests/requests";
import type { Permissions } from "./session";

export enum OneTimeCodeKinds {
  Push = "push",
  Phone = "phone",
  Email = "email",
}

/** Finds the one-time token in a sign-in link, which is also the text of a sign-in code. Mail programs add a slash or a query. */
export const SIGN_IN_LINK = /tarvelo:\/\/login\/([\w.-]+)/;

/** A user who has signed in on this device. */
export interface SavedUser {
  id: number;
  name: string;
  phone?: string | null;
  email?: string | null;
}

interface Credentials {
  user?: SavedUser;
  token?: string;
}

interface CodeAnswer extends Credentials {
  required_2fa?: boolean;
  one_time_token?: string;
}

/** The answer either requires a second factor or signs the user in. */
const readCodeAnswer = (answer: CodeAnswer) =>
  answer?.required_2fa
    ? withFields<CodeAnswer>("one_time_token")(answer)
    : withFields<CodeAnswer>("user", "token")(answer);

// The screen that sends the request shows its errors.
const askedByScreen: RequestMeta = { skipToast: true, signs: true };

export const [requestOneTimeCode] = createThunk<
  { identifier: string; kind?: OneTimeCodeKinds },
  { available_kinds?: OneTimeCodeKinds[]; resend_interval?: number }
>(
  "show/oneTimeCode",
  ({ identifier, kind }) => ({
    url: "+send_one_time_password.json",
    method: "POST",
    data: { identifier, kind, lang: strings.currentLanguage },
    meta: askedByScreen,
  }),
  withFields(),
);

export const [confirmOneTimeCode, confirmOneTimeCodeThunk] = createThunk<
  { identifier: string; kind?: OneTimeCodeKinds; code: string },
  CodeAnswer
>(
  "post/oneTimeCode",
  ({ identifier, kind, code }) => ({
    url: "+login_by_code.json",
    method: "POST",
    data: { identifier, kind, code, lang: strings.currentLanguage },
    meta: askedByScreen,
  }),
  readCodeAnswer,
);

export const [confirmTwoFactorCode, confirmTwoFactorCodeThunk] = createThunk<
  { one_time_token: string; code: string },
  CodeAnswer
>(
  "post/twoFactorCode",
  ({ one_time_token, code }) => ({
    url: "+confirm_2fa.json",
    method: "POST",
    data: { one_time_token, code, lang: strings.currentLanguage },
    meta: askedByScreen,
  }),
  readCodeAnswer,
);

export const [loginByQrCode, loginByQrCodeThunk] = createThunk<
  { one_time_token: string },
  Required<Credentials> & { account_id: number; main_host: string }
>(
  "post/qrCode",
  (token) => ({
    url: "+login_by_qr_code.json",
    method: "POST",
    data: { ...token, lang: strings.currentLanguage },
    meta: askedByScreen,
  }),
  withFields("user", "token", "account_id", "main_host"),
);

/** Ends the user's session on this device at the service. */
export const [logoutInBackend] = createThunk<{ userId: number }>("delete/tarveloToken", (meta) => ({
  url: "+logout.json",
  method: "DELETE",
  data: { device_id: device.id },
  meta: { ...meta, signs: true },
}));

export const [getUserPermissions, getUserPermissionsThunk] = createThunk<boolean | undefined, Permissions>(
  "index/permissions",
  (isBackground) => ({ url: "~mobile_users/permissions.json", meta: { isBackground } }),
);

export const [getMessengersToken, getMessengersTokenThunk] = createThunk<boolean | undefined, { access_token: string }>(
  "show/messengersToken",
  (isBackground) => ({ url: "~mobile_chats/authenticate.json", meta: { isBackground } }),
  withFields("access_token"),
);

export const [getTicketsToken, getTicketsTokenThunk] = createThunk<boolean | undefined, { token: string }>(
  "show/ticketsToken",
  (skipToast = false) => ({ url: "~tickets/token.json", meta: { skipToast } }),
  withFields("token"),
);
