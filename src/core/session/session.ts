import { createAction } from "@reduxjs/toolkit";

/** Who works in which store, and with which tokens. */
export interface LoginData {
  /** The session has been checked against the store and is in use. */
  isAuthenticated: boolean;
  /** The session kept on this phone is being checked. The app gets ready for it meanwhile, but nobody sees it yet. */
  isPresumed: boolean;
  currentAccountId?: number;
  currentUserId?: number;
  /** The host of the current store. */
  shopName?: string;
  token?: string;
  messengersToken?: string;
  ticketsToken?: string;
  currentUserPermissions: Permissions;
  appMovedToBackgroundAt: number;
  /** The entry code, if there is one, has been typed since the app started or came back after a long time. */
  isUnlocked: boolean;
  /** Another store has been chosen and has yet to answer; until then nothing changes. */
  isEntering: boolean;
  /** Grows with every end of a session, so that an answer can tell whether the one that asked is still there. */
  sessionNumber: number;
}

/** The user's rights in the store, as far as the app asks for them; the owner and administrators may do everything. */
export interface Permissions {
  owner?: boolean;
  shop_admin?: boolean;
  account_tickets?: boolean;
  backoffice_dashboard?: boolean | string | null;
  backoffice_dialogs?: "full" | "read" | null;
  /** Only "full" allows changes, also to the owner. */
  backoffice_marketplaces?: "full" | "read" | null;
  clients_reading?: boolean;
  clients_editing?: boolean;
  orders_reading?: boolean;
  orders_info_editing?: boolean;
  orders_content_editing?: boolean;
  orders_prices_and_coupons_editing?: boolean;
  orders_deleting?: boolean;
  /** Orders that nobody is responsible for. */
  not_assigned_orders_editing?: boolean;
  /** Orders that somebody else is responsible for. */
  assigned_to_others_orders_editing?: boolean;
  products_info_editing?: boolean;
  products_collections_editing?: boolean;
  products_prices_and_variants_editing?: boolean;
  products_cost_prices?: boolean;
  products_price_kinds?: boolean;
  products_destroying?: boolean;
}

export type Right = Exclude<keyof Permissions, "owner" | "shop_admin">;

export type SessionTarget = Pick<LoginData, "currentAccountId" | "currentUserId" | "shopName" | "token">;

declare module "@/core/state" {
  interface RootState {
    loginData: LoginData;
  }
}

export const setLoginData = createAction<Partial<LoginData>>("loginData/setLoginData");

/** From now on the app is covered until the entry code has been typed, if there is one. */
export const lock = createAction("loginData/lock");
export const unlock = createAction("loginData/unlock");

/** Ends the session; what the payload names is where the next one begins. What belongs to the store is emptied. */
export const logout = createAction("loginData/logout", (target: SessionTarget = {}) => ({ payload: target }));

/** The store has answered: the session holds, and the app may be used. */
export const checkAuthorizationSuccess = createAction("loginData/checkAuthorizationSuccess");

export const setAppMovedToBackgroundAt = createAction<number>("loginData/setAppMovedToBackgroundAt");
