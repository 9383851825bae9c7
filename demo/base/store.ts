/*
 * Builds the starting data of a store: its account, language and rights. The name determines the
 * host, and the links in the account are derived from that host. `createState` calls this for
 * every sample store, so a reset gives new objects without any collections.
 */
import { hostOf } from "./hosts";
import { daysAgo } from "./random";

/** A store. `dictionary` adds each collection (`orders`, `fields` and so on) as a further key on first use. */
export interface Store {
  /** The language of its data. */
  language: "en" | "ru";
  /** Created by a user in the app: it has settings, but no orders, products or clients. */
  isNew: boolean;
  account: Account;
  /**
   * Kept per store and not per user. Values are flags or a level such as "full".
   */
  permissions: Record<string, boolean | string>;
}

export interface Account {
  id: number;
  title: string;
  phone: string;
  email: string;
  name_for_email: string;
  main_host: string;
  main_host_protocol: string;
  shop_host: string;
  shop_host_protocol: string;
  currency_unit: string;
  messengers_enabled: boolean;
  account_activated: boolean;
  order_line_comments_enabled: boolean;
  created_at: string;
  owner: { name: string; email: string; phone: string };
  theme_preview: { desktop: string; mobile: string };
}

/**
 * Fields in `account` win over the defaults, as they are spread last. A key that is present but
 * undefined would therefore erase its default.
 */
export function createStore(
  name: string,
  account: Pick<Account, "id" | "title" | "currency_unit"> & Partial<Account>,
  language: Store["language"],
): Store {
  // For "mugs" this is "mugs.stores." and the common host, which `routePath` turns into
  // "/stores/mugs".
  const host = hostOf(`${name}.stores`);
  return {
    language,
    isNew: false,
    account: {
      phone: "+74951234567",
      email: `hello@${name}.example`,
      name_for_email: account.title,
      main_host: host,
      main_host_protocol: "http",
      shop_host: host,
      shop_host_protocol: "http",
      messengers_enabled: true,
      account_activated: true,
      order_line_comments_enabled: true,
      created_at: daysAgo(400),
      owner: { name: "Вера Орлова", email: "vera@staff.example", phone: "+79000000001" },
      theme_preview: {
        desktop: `http://${host}/pictures/desktop/1.svg`,
        mobile: `http://${host}/pictures/phone/1.svg`,
      },
      ...account,
    },
    permissions: { ...allRights },
  };
}

/**
 * Copied for each store, so that taking a right away in one leaves the others unchanged.
 */
const allRights = {
  owner: true,
  shop_admin: true,
  account_tickets: true,
  backoffice_dashboard: true,
  backoffice_dialogs: "full",
  backoffice_marketplaces: "full",
  clients_reading: true,
  clients_editing: true,
  orders_reading: true,
  orders_info_editing: true,
  orders_content_editing: true,
  orders_prices_and_coupons_editing: true,
  orders_statuses: true,
  orders_deleting: true,
  not_assigned_orders_editing: true,
  assigned_to_others_orders_editing: true,
  products_info_editing: true,
  products_prices_and_variants_editing: true,
  products_price_kinds: true,
  products_cost_prices: true,
  products_collections_editing: true,
  products_other: true,
  products_destroying: true,
};
