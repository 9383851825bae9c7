import type { Notice } from "./notices";
import { storage } from "./storage";

type Push = Pick<Notice, "title" | "body" | "data">;

const KEY = "keptPushes";
const MOST = 50;

const kept: (Push & { cameAt: number })[] = JSON.parse(storage.read(KEY) ?? "[]");

/** What came with the pushes that Android showed by itself: of those it gives back nothing but the texts. */
export const keptPushes = {
  add({ title, body, data }: Push) {
    kept.push({ title, body, data, cameAt: Date.now() });
    kept.splice(0, kept.length - MOST);
    storage.write(KEY, JSON.stringify(kept));
  },
  /** Where several say the same, it is the one that came when the notice appeared. */
  dataOf({ title, body }: Push, shownAt: number): Notice["data"] | undefined {
    const same = kept.filter((push) => push.title === title && push.body === body);
    const distances = same.map(({ cameAt }) => Math.abs(cameAt - shownAt));
    return same[distances.indexOf(Math.min(...distances))]?.data;
  },
};
