import { createArrivals } from "./arrivals";
import { attempt } from "./attempt";
import type { Notice } from "./notices";
import type { PushMessage } from "./push";
import { settings } from "./settings";
import { createSignal } from "./signal";

/** The simulated phone, and how its user answers its dialogs. */
interface Traits {
  os: "android" | "ios";
  /** `success` is the outcome of an authentication. */
  biometrics: { kind: "face" | "fingerprint"; success: boolean } | null;
  country: string | null;
  /** Permissions that differ from "granted", by their Android names: {CAMERA: false}. */
  permissions: Record<string, boolean>;
  pushToken: string | null;
  newVersion: string | null;
  /** Whether the store's rating dialog can be shown. */
  rating: boolean;
  referrer: string | null;
  /** The scale of all texts from the next reload on. Needs the browser's device emulation. */
  textSize: number;
  /** Whether second taps are guarded against, see `presses`. Browser tests switch this off. */
  doubleTaps: boolean;
}

interface Push {
  id: string;
  data?: Record<string, unknown>;
  notification?: PushMessage["notification"];
}

/** Simulates what only a phone has, for tests and for the browser's console. */
export const phone = {
  /** All calls to the phone. */
  log: [] as { facility: string; call: string; args: unknown[] }[],

  set(changes: Partial<Traits>) {
    Object.assign(traits, changes);
    keep({ traits: { ...kept.traits, ...changes } });
    if (changes.pushToken) pushTokenChanged.send(changes.pushToken);
  },

  async push(push: Push, way: "foreground" | "background" | "opened" | "initial") {
    const message = toMessage(push);
    if (way === "foreground") messageArrived.send(message);
    if (way === "opened") noticePresses.arrived(toNotice(message));
    if (way === "initial") keep({ starter: { ...kept.starter, notice: toNotice(message) } });
    if (way === "background") {
      if (message.notification) shownNotices.add(toNotice(message));
      await backgroundHandler.current?.(message);
    }
  },

  notices: () => shownNotices.list(),

  press(id: string) {
    const notice = shownNotices.list().find((shown) => shown.id === id);
    if (!notice) throw new Error(`The phone shows no notice "${id}"`);
    shownNotices.remove([id]);
    noticePresses.arrived(notice);
  },

  link(url: string, way: "running" | "initial") {
    if (way === "running") linkArrived.send(url);
    else keep({ starter: { ...kept.starter, link: url } });
  },

  scan(text: string) {
    if (!codeScanned.send(text)) throw new Error("No camera is open");
  },

  leave: () => void appStateChanged.send("background"),

  enter(seconds = 0) {
    skipTime(seconds * 1000);
    appStateChanged.send("active");
  },

  chatUnread: (flag: boolean) => void chatUnreadChanged.send(flag),
};

interface Kept {
  traits: Partial<Traits>;
  /** The link and notification that start the app at the next reload. */
  starter: { link?: string; notice?: Notice };
  notices: Notice[];
  badge: number;
}

const kept: Kept = { traits: {}, starter: {}, notices: [], badge: 0, ...readKept() };

export const traits: Traits = {
  os: "android",
  biometrics: { kind: "fingerprint", success: true },
  country: attempt(() => new Intl.Locale(navigator.language).region) ?? null,
  permissions: {},
  pushToken: "push-token-of-this-browser",
  newVersion: null,
  rating: true,
  referrer: null,
  textSize: 1,
  doubleTaps: true,
  ...kept.traits,
};

/** The traits that the app reads only once, as they were when it started. */
export const atStart = { ...traits, link: kept.starter.link };

export const linkArrived = createSignal<string>();
export const messageArrived = createSignal<PushMessage>();
export const pushTokenChanged = createSignal<string>();
export const codeScanned = createSignal<string>();
export const appStateChanged = createSignal<"active" | "background">();
export const chatUnreadChanged = createSignal<boolean>();
export const noticePresses = createArrivals<Notice>();
export const backgroundHandler: { current?: (message: PushMessage) => Promise<void> } = {};

/** The phone's notification area and the badge of the app's icon. */
export const shownNotices = {
  list: () => [...kept.notices],
  add: (notice: Notice) => keep({ notices: [...kept.notices.filter(({ id }) => id !== notice.id), notice] }),
  remove: (ids: string[]) => keep({ notices: kept.notices.filter(({ id }) => !ids.includes(id)) }),
  get badge() {
    return kept.badge;
  },
  set badge(count: number) {
    keep({ badge: count });
  },
};

if (kept.starter.notice) noticePresses.arrived(kept.starter.notice);
keep({ starter: {} });
if (settings.demo) Object.assign(globalThis, { phone });

/** Adds a call to `phone.log`. */
export function record(facility: string, call: string, ...args: unknown[]) {
  if (settings.demo) phone.log.push({ facility, call, args });
}

function keep(changes: Partial<Kept>) {
  Object.assign(kept, changes);
  if (settings.demo) attempt(() => localStorage.setItem("phone", JSON.stringify(kept)));
}

function readKept(): Partial<Kept> | undefined {
  return settings.demo ? attempt(() => JSON.parse(localStorage.getItem("phone") ?? "{}")) : undefined;
}

// Push services send all values as strings.
function toMessage({ id, data = {}, notification }: Push): PushMessage {
  const texts = Object.entries(data).map(([name, value]) => [name, String(value)]);
  return { id, data: Object.fromEntries(texts), notification, original: { messageId: id, data, notification } };
}

const toNotice = ({ id, data, notification }: PushMessage): Notice => ({ id, data, ...notification });

let skipped = 0;

/** Moves the clock of the whole page forward. */
function skipTime(milliseconds: number) {
  if (milliseconds && !skipped) {
    const RealDate = Date;
    const now = () => RealDate.now() + skipped;
    globalThis.Date = new Proxy(RealDate, {
      construct: (_, args, target) => Reflect.construct(RealDate, args.length ? args : [now()], target),
      get: (_, name) => (name === "now" ? now : Reflect.get(RealDate, name)),
    });
  }
  skipped += milliseconds;
}
