import { createAction } from "@reduxjs/toolkit";

/** The current user and store, with the tokens for their requests. */
export interface LoginData {
  /** The session has been checked against the store and is in use. */
  isAuthenticated: boolean;
  /** The session saved on this phone is being checked. The app renders meanwhile, but stays invisible. */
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
  /** The entry code has been typed since the last `lock`. */
  isUnlocked: boolean;
  /** The app waits for the answer of another store that the user has chosen. An overlay covers the app until then. */
  isEntering: boolean;
  /** Increases at the end of each session. Late answers of an ended session are recognised by it. */
  sessionNumber: number;
}

/** The user's rights in the store, as far as the app uses them. The owner and administrators may do everything. */
export interface Permissions {
  owner?: boolean;
  shop_admin?: boolean;
  account_tickets?: boolean;
  backoffice_dashboard?: boolean | string | null;
  backoffice_dialogs?: "full" | "read" | null;
  /** Only "full" allows changes, even for the owner. */
  backoffice_marketplaces?: "full" | "read" | null;
  clients_reading?: boolean;
  clients_editing?: boolean;
  orders_reading?: boolean;
  orders_info_editing?: boolean;
  orders_content_editing?: boolean;
  orders_prices_and_coupons_editing?: boolean;
  orders_deleting?: boolean;
  /** For orders without a responsible manager. */
  not_assigned_orders_editing?: boolean;
  /** For orders that another user is responsible for. */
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

/** Covers the app until the entry code has been typed. Has no effect without an entry code. */
export const lock = createAction("loginData/lock");
export const unlock = createAction("loginData/unlock");

/** Ends the session and empties the store's data. The payload is the target of the next session. */
export const logout = createAction("loginData/logout", (target: SessionTarget = {}) => ({ payload: target }));

/** The store has confirmed the session, so the app can be used. */
export const checkAuthorizationSuccess = createAction("loginData/checkAuthorizationSuccess");

export const setAppMovedToBackgroundAt = createAction<number>("loginData/setAppMovedToBackgroundAt");
