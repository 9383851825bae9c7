import { type Invite, type Membership, type MobileClient, memberships, staff, type User } from "./people";
import { createStore, type Store } from "./store";
import type { StoredFile } from "./storedFiles";

export interface State {
  users: Record<string, User>;
  memberships: Record<string, Membership>;
  invites: Record<string, Invite>;
  mobileClients: Record<string, MobileClient>;
  /** By the first part of their host, such as "mugs". */
  stores: Record<string, Store>;
  /** Attachments of messages and tickets. */
  files: Record<string, StoredFile>;
  /** The number of requested sign-in codes since the last sign-in, by phone or e-mail. */
  codeRequests: Record<string, number>;
  /** Tokens that were signed out. */
  endedTokens: Record<string, true>;
}

/** The data of all services, as plain objects with records by id. */
export let state = createState();

export function resetState() {
  state = createState();
}

function createState(): State {
  return {
    users: byId(staff),
    memberships: byId(memberships),
    invites: {},
    mobileClients: {},
    stores: {
      mugs: createStore("mugs", { id: 1, title: "Mugs", currency_unit: "RUB" }, "en"),
      lamps: createStore("lamps", { id: 2, title: "Lamps", currency_unit: "KZT" }, "ru"),
      candles: createStore("candles", { id: 3, title: "Candles & Co", currency_unit: "EUR" }, "en"),
      carpets: createStore("carpets", { id: 4, title: "Ковры ручной работы", currency_unit: "RUB" }, "ru"),
    },
    files: {},
    codeRequests: {},
    endedTokens: {},
  };
}

function byId<T extends { id: number }>(records: T[]): Record<string, T> {
  return Object.fromEntries(records.map((record) => [record.id, { ...record }]));
}

export const nextId = (records: Record<string, { id: number }>) =>
  Math.max(0, ...Object.values(records).map(({ id }) => id)) + 1;
