import { attempt } from "./attempt";
import type { Notice } from "./notices";
import { storage } from "./storage";

type Push = Pick<Notice, "title" | "body" | "data">;

const KEY = "keptPushes";
const MOST = 50;

const kept: (Push & { cameAt: number })[] = attempt(() => JSON.parse(storage.read(KEY) ?? "")) ?? [];

/** The data of pushes that Android showed by itself: its list of shown notifications has only their texts. */
export const keptPushes = {
  add({ title, body, data }: Push) {
    kept.push({ title, body, data, cameAt: Date.now() });
    kept.splice(0, kept.length - MOST);
    storage.write(KEY, JSON.stringify(kept));
  },
  /** Of several pushes with the same texts, the one that arrived closest to the time when the notification appeared. */
  dataOf({ title, body }: Push, shownAt: number): Notice["data"] | undefined {
    const same = kept.filter((push) => push.title === title && push.body === body);
    const distances = same.map(({ cameAt }) => Math.abs(cameAt - shownAt));
    return same[distances.indexOf(Math.min(...distances))]?.data;
  },
};
