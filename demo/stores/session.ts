/*
 * Decides who may use a store's admin API, and answers requests about the account, its permissions
 * and tokens. `findStore` runs first: it finds the store from the path and the user from the
 * token, and puts both in the context. Route handlers and `needs` read them from there, so they
 * work only behind it. `needs` then narrows single routes to certain rights.
 */
import { Hono } from "hono";
import { createMiddleware } from "hono/factory";
import { accountFor, userAccount } from "../accounts/accounts";
import { createToken, readToken } from "../accounts/tokens";
import { membershipsOf } from "../accounts/users";
import { fieldErrors, noRights, notFound } from "../base/failures";
import type { User } from "../base/people";
import { state } from "../base/state";
import type { Store } from "../base/store";

/** What the routes under a store's "/admin" find in the context: `context.var.store` and `context.var.user`. */
export interface StoreEnv {
  Variables: { store: Store; user: User };
}

/** The routes of one area of a store's admin API. */
export const adminRoutes = () => new Hono<StoreEnv>();

/** Refuses users who don't work in the store. */
export const findStore = createMiddleware<StoreEnv>(async (context, next) => {
  const store = state.stores[context.req.param("store") ?? ""];
  if (!store) throw notFound();
  const { user } = readToken("user", context.req.header("Authorization"));
  // A valid token isn't enough: the user also needs a membership in this very store that hasn't
  // been denied.
  if (!membershipOf(user, store)) throw noRights();
  // Both values must be set before `next`, since the handlers that run inside it read them.
  context.set("store", store);
  context.set("user", user);
  await next();
});

/** Answers 403 unless the user has one of the rights; owners and administrators have all. */
export const needs = (...rights: string[]) =>
  createMiddleware<StoreEnv>(async (context, next) => {
    const { permissions } = context.var.store;
    // One of the rights is enough, and any truthy value counts, such as "full". A route that asks
    // for a certain level has to check it itself.
    if (!["owner", "shop_admin", ...rights].some((right) => permissions[right])) throw noRights();
    await next();
  });

export const session = adminRoutes();

session.get("/mobile/accounts.json", ({ var: { store, user }, json }) => {
  const membership = membershipOf(user, store);
  return json({ account: accountFor(user, store), user_account: membership && userAccount(membership) });
});

session.post("/mobile_account.json", async ({ var: { store, user }, req, json }) => {
  const changes = await req.json();
  // Only a title that is sent and empty is refused. Changes without a title pass and leave the old
  // one in place, as the merge below touches just the fields that were sent.
  if (changes.title === "") {
    throw fieldErrors({ title: [store.language === "en" ? "can't be empty" : "не может быть пустым"] });
  }
  Object.assign(store.account, changes);
  return json(accountFor(user, store));
});

session.post("/mobile/accounts/activate.json", async ({ var: { store, user }, req, json }) => {
  const { account } = await req.json();
  // An empty or absent title or phone keeps the stored value, so activation can't blank them.
  store.account.title = account.title || store.account.title;
  store.account.phone = account.contact_phone || store.account.phone;
  store.account.account_activated = true;
  return json(accountFor(user, store));
});

session.get("/mobile_users/permissions.json", ({ var: { store }, json }) => json(store.permissions));

// Creates a token of the kind "messages" for this user and store, and only for those with the
// right to dialogs. The token for tickets below asks for no such right.
session.get("/mobile_chats/authenticate.json", needs("backoffice_dialogs"), ({ var: { store, user }, json }) => {
  return json({ access_token: createToken("messages", user, store) });
});

session.get("/tickets/token.json", ({ var: { store, user }, json }) =>
  json({ token: createToken("tickets", user, store) }),
);

/** A URL that opens the page with the user signed in. */
session.get("/generate_auth_url.json", ({ var: { store, user }, req, json }) => {
  const { main_host_protocol, main_host } = store.account;
  // `URLSearchParams` encodes the values, so a `continue` with its own "?" or "&" remains one
  // parameter.
  const query = new URLSearchParams({ as: user.name, continue: req.query("continue") ?? "" });
  return json({ url: `${main_host_protocol}://${main_host}/sign_in?${query}` });
});

/**
 * Gives undefined if the user has no membership in the store or a denied one; `findStore` turns
 * that into a refusal.
 */
const membershipOf = (user: User, store: Store) =>
  membershipsOf(user).find((one) => one.account_id === store.account.id && !one.denied);
