import { isRecord } from "@/core/isRecord";
import { Toast } from "@/core/notices/toast";
import { isNewStore } from "@/core/session/accounts";
import type { LoginData } from "@/core/session/session";
import { lasting } from "@/core/session/sessionEnd";
import type { RootState } from "@/core/state";
import type { TableSettings } from "@/data/analytics/tableSettings";
import { storage } from "@/platform/storage";
import { strings } from "@/texts/strings";
import { tableSettingsStateReconciler } from "./tableSettingsStateReconciler";

/** A part of the state that is saved on the device, as one string per entry. */
interface Entry {
  key: string;
  /** The values to save. Nothing is written while all of them are identical to the last ones. */
  keep: (state: RootState) => Record<string, unknown>;
  /** The slices with the saved values. `initial` contains the results of the entries before. */
  restore: (initial: RootState, saved: Record<string, unknown>) => Partial<RootState>;
}

const entries: Entry[] = [
  {
    key: "rootPersist",
    keep: (state) => pick(state, lasting),
    restore: (initial, saved) => mergeTwoLevels(pick(initial, lasting), saved),
  },
  {
    key: "loginData",
    keep: ({ loginData }) => pickSession(loginData),
    restore: ({ loginData, accounts }, saved) => {
      const session = pickSession(saved as Partial<LoginData>);
      const isPresumed = !isNewStore(accounts.entities[session.currentAccountId ?? 0]);
      return { loginData: { ...loginData, ...session, isPresumed } };
    },
  },
  {
    key: "tableSettings",
    keep: ({ tableSettings }) => tableSettings,
    restore: ({ tableSettings }, saved) => ({
      tableSettings: tableSettingsStateReconciler(saved as Partial<TableSettings>, tableSettings),
    }),
  },
];

export function restoreState(initial: RootState): RootState {
  signOutWithoutSettings();
  const state = { ...initial };
  for (const { key, restore } of entries) {
    const saved = read(key);
    if (saved) Object.assign(state, restore(state, saved));
  }
  return state;
}

/** If the settings can't be read, it is unknown whether there was an entry code: everything that it protects is removed. */
function signOutWithoutSettings() {
  if (storage.read("rootPersist") === undefined || isRecord(read("rootPersist")?.localSettings)) return;
  for (const key of ["rootPersist", "loginData"]) storage.remove(key);
  Toast.showError(strings.autoLogout);
}

/** Saves each change at once, because the phone may end the app at any moment. */
export function keepSaved(store: { getState: () => RootState; subscribe: (listener: () => void) => unknown }) {
  const writers = entries.map((entry) => {
    let written = entry.keep(store.getState());
    return () => {
      const now = entry.keep(store.getState());
      if (Object.keys(now).every((name) => now[name] === written[name])) return;
      storage.write(entry.key, JSON.stringify(now));
      written = now;
    };
  });
  store.subscribe(() => {
    for (const write of writers) write();
  });
}

/** Fields that weren't saved keep their initial values. Saved values of another type than today's are dropped. */
function mergeTwoLevels<State extends object>(initial: State, saved: Record<string, unknown>): State {
  const merged = Object.entries(initial).map(([key, value]) => {
    const stored = saved[key];
    if (!isRecord(value)) return [key, sameForm(value, stored) ? stored : value];
    if (!isRecord(stored)) return [key, value];
    const usable = Object.entries(stored).filter(([name, part]) => !(name in value) || sameForm(value[name], part));
    return [key, { ...value, ...Object.fromEntries(usable) }];
  });
  return Object.fromEntries(merged);
}

function read(key: string): Record<string, unknown> | undefined {
  try {
    const saved: unknown = JSON.parse(storage.read(key) ?? "null");
    return isRecord(saved) ? saved : undefined;
  } catch {
    return undefined;
  }
}

const pickSession = ({
  currentAccountId,
  currentUserId,
  shopName,
  token,
  currentUserPermissions,
}: Partial<LoginData>) => ({
  currentAccountId,
  currentUserId,
  shopName,
  token,
  currentUserPermissions: currentUserPermissions ?? {},
});

const pick = <State extends object, Key extends keyof State>(state: State, keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, state[key]])) as Pick<State, Key>;

const sameForm = (initial: unknown, saved: unknown) =>
  typeof saved === typeof initial &&
  isRecord(saved) === isRecord(initial) &&
  Array.isArray(saved) === Array.isArray(initial);
