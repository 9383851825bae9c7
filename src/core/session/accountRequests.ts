import { device } from "@/platform/device";
import { referrer } from "@/platform/referrer";
import { settings } from "@/platform/settings";
import { asList, createThunk, type RequestMeta } from "../requests/requests";
import type { CompoundAction } from "../state";

/** A store. */
export interface Account {
  id: number;
  title: string;
  main_host: string;
  main_host_protocol: string;
  shop_host: string;
  shop_host_protocol: string;
  currency_unit?: string;
  messengers_enabled?: boolean;
  account_activated?: boolean;
  created_at?: string | null;
  owner?: { name: string; email: string; phone: string };
  phone?: string | null;
  email?: string | null;
  name_for_email?: string | null;
  order_line_comments_enabled?: boolean;
  /** The current user's record in this store. */
  user?: { id: number };
  theme_preview?: { desktop?: string | null; mobile?: string | null } | null;
}

/** A user's role in a store. */
export interface UserAccount {
  id: number;
  user_id: number;
  account_id: number;
  role: string;
}

export interface UserInvite {
  id: number;
  account: Pick<Account, "title" | "main_host">;
}

export interface AccountsAnswer {
  accounts: { accepted: Account[]; denied: Account[] };
  user_accounts: UserAccount[];
  user_invites: UserInvite[];
}

interface AccountAnswer {
  account: Account;
  user_account: UserAccount;
}

/** The user whose stores are requested; by default the current one. */
type ForUser = Pick<RequestMeta, "userId">;

interface NewAccount extends ForUser {
  plan_handle?: string;
  remote_theme_id?: number;
  mobile_referrer?: string;
}

interface InviteAnswer extends ForUser {
  id: UserInvite["id"];
}

export const [createAccount, createAccountThunk] = createThunk<NewAccount | undefined, AccountAnswer>(
  "create/accounts",
  ({
    plan_handle = settings.DEFAULT_PLAN_HANDLE,
    remote_theme_id = settings.DEFAULT_THEME_ID,
    mobile_referrer,
    userId,
  } = {}) => ({
    url: "+accounts.json",
    method: "POST",
    data: { account: { plan_handle, remote_theme_id }, mobile_referrer },
    meta: { userId },
  }),
);

/** Loads the current store, or the one at `shopName`. A successful answer proves that the user has access. */
export const [getAccount, getAccountThunk] = createThunk<
  Pick<RequestMeta, "userId" | "shopName" | "skipToast" | "isBackground"> | undefined,
  AccountAnswer
>("show/accounts", (meta) => ({
  url: "~mobile/accounts.json",
  about: meta?.shopName ? undefined : "accounts/current",
  meta,
  // The user waits while another store is being entered, so give up sooner.
  timeout: meta?.shopName ? 15_000 : undefined,
}));

export const [getAccounts, getAccountsThunk] = createThunk<ForUser | undefined, AccountsAnswer>(
  "index/accounts",
  (meta) => ({
    url: "+accounts.json",
    meta,
  }),
  (answer) => {
    const { accounts, user_accounts } = answer;
    const user_invites = answer.user_invites ?? [];
    for (const list of [accounts.accepted, accounts.denied, user_accounts, user_invites]) asList<unknown>(list);
    return { ...answer, user_invites };
  },
);

export const [updateAccount, updateAccountThunk] = createThunk<Partial<Account>, Account>(
  "update/accounts",
  (changes) => ({ url: "~mobile_account.json", about: "accounts/current", method: "POST", data: changes }),
);

/** Activates a new store with its answers to the questionnaire. */
export const [activateAccount, activateAccountThunk] = createThunk<object, Account>("activate/accounts", (answers) => ({
  url: "~mobile/accounts/activate.json",
  method: "POST",
  data: { account: answers },
}));

export const [acceptUserInvite, acceptUserInviteThunk] = createThunk<InviteAnswer, AccountAnswer>(
  "accept/invite",
  ({ id, userId }) => ({ url: "+accounts/accept_invite.json", method: "POST", params: { id }, meta: { userId } }),
);

export const [rejectUserInvite] = createThunk<InviteAnswer>("reject/invite", ({ id, userId }) => ({
  url: "+accounts/reject_invite.json",
  method: "POST",
  params: { id },
  meta: { userId },
}));

/** Creates a store. A second call during the request, such as from a screen that was opened again, gets the same promise. */
export const createAccountWithReferrer =
  (user: ForUser = {}): CompoundAction<Promise<unknown>> =>
  (dispatch, getState) => {
    const name = `${getState().loginData.sessionNumber} ${user.userId}`;
    const creation = creations.get(name) ?? dispatch(createNow(user)).finally(() => creations.delete(name));
    creations.set(name, creation);
    return creation;
  };

/** By session, because the promises of an ended session never settle. */
const creations = new Map<string, Promise<unknown>>();

/** On Android the request includes the install referrer. */
const createNow =
  (user: ForUser): CompoundAction<Promise<unknown>> =>
  async (dispatch) => {
    if (device.os === "ios") return dispatch(createAccount(user));
    // Reading the referrer may take long, and the user is waiting.
    const second = new Promise<undefined>((resolve) => setTimeout(resolve, 1000));
    const mobile_referrer = await Promise.race([referrer().catch(() => undefined), second]);
    return dispatch(createAccount({ ...user, mobile_referrer }));
  };
