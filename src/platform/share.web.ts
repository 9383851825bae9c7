/*
 * Records the call, then opens the browser's share sheet or, without one, copies the text.
 */
import { clipboard } from "./clipboard";
import { record } from "./phone.web";

export const share: typeof import("./share").share = async (text, title) => {
  record("share", "share", text, title);
  if (navigator.share) {
    await navigator.share({ text, title });
    return "shared";
  }
  await clipboard.copy(text);
  return "copied";
};
