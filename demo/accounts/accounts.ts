/*
 * Lists the stores that a user belongs to and lets them open a new store or answer an invite.
 * Stores, memberships and invites live in the shared `state`. A membership or invite holds only a
 * store's number, which `storeById` turns into the store or a 404. Accepting an invite and opening
 * a store both end in `join`, which records the membership that later lists are built from.
 */
import { notFound } from "../base/failures";
import type { Membership, User } from "../base/people";
import { state } from "../base/state";
import { createStore, type Store } from "../base/store";
import { join, membershipsOf, userRoutes } from "./users";

/** The user's stores and invites. */
export const accounts = userRoutes();

accounts.get("/accounts.json", ({ var: { user }, json }) => {
  const memberships = membershipsOf(user);
  // One list of memberships gives both groups, so a store appears under `denied` or `accepted`
  // according to the user's own membership.
  const storesOf = (denied: boolean) =>
    memberships
      .filter((one) => Boolean(one.denied) === denied)
      .map((one) => accountFor(user, storeById(one.account_id)));
  return json({
    accounts: { accepted: storesOf(false), denied: storesOf(true) },
    user_accounts: memberships.map(userAccount),
    user_invites: Object.values(state.invites)
      .filter((invite) => invite.user_id === user.id)
      .map(({ id, account_id }) => {
        const { title, main_host } = storeById(account_id).account;
        return { id, account: { title, main_host } };
      }),
  });
});

accounts.post("/accounts.json", ({ var: { user }, json }) => {
  // One above the highest number in use: with stores 1 to 4 the new one gets 5 and the name
  // "store-5".
  const id = Math.max(...Object.values(state.stores).map(({ account }) => account.id)) + 1;
  const name = `store-${id}`;
  const store = createStore(
    name,
    {
      id,
      title: name,
      currency_unit: "RUB",
      account_activated: false,
      created_at: new Date().toISOString(),
      owner: { name: user.name, email: user.email, phone: user.phone },
    },
    "ru",
  );
  state.stores[name] = { ...store, isNew: true };
  return json({ account: accountFor(user, store), user_account: userAccount(join(user, id, "owner")) });
});

accounts.post("/accounts/accept_invite.json", ({ var: { user }, req, json }) => {
  const invite = takeInvite(user, req.query("id"));
  return json({
    account: accountFor(user, storeById(invite.account_id)),
    user_account: userAccount(join(user, invite.account_id, "manager")),
  });
});

accounts.post("/accounts/reject_invite.json", ({ var: { user }, req, json }) => {
  takeInvite(user, req.query("id"));
  return json({});
});

/**
 * An invite can be answered once, because it is deleted here. A missing invite and one for another
 * user give the same 404, and neither is deleted.
 */
function takeInvite(user: User, id = "") {
  const invite = state.invites[id];
  if (invite?.user_id !== user.id) throw notFound();
  delete state.invites[id];
  return invite;
}

/** A store's account in the form in which every answer has it. */
export const accountFor = (user: User, store: Store) => ({ ...store.account, user: { id: user.id } });

/**
 * Leaves out `denied`, which the answer expresses through its two lists of stores.
 */
export const userAccount = ({ denied, ...membership }: Membership) => membership;

function storeById(id: number): Store {
  const store = Object.values(state.stores).find(({ account }) => account.id === id);
  if (!store) throw notFound();
  return store;
}
