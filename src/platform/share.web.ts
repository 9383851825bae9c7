import { record } from "./phone.web";

export const share: typeof import("./share").share = async (text, title) => {
  record("share", "share", text, title);
  await navigator.share?.({ text, title });
};
