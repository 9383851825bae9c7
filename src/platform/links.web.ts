import { atStart, linkArrived, record } from "./phone.web";
import { presence } from "./presence";

type Links = typeof import("./links");

export const openUrl: Links["openUrl"] = async (url) => {
  const { protocol } = new URL(url, location.href);
  // URLs come from servers and customers, and a "javascript:" URL would run as a script of this page.
  if (protocol === "javascript:") throw new Error("This address can't be opened");
  await presence.wait();
  record("links", "openUrl", url);
  window.open(url, /^https?:$/.test(protocol) ? "_blank" : "_self", "noopener");
};

export const canOpenUrl: Links["canOpenUrl"] = async () => true;

export const getInitialLink: Links["getInitialLink"] = async () => atStart.link;

export const onLink: Links["onLink"] = (listener) => linkArrived.on(listener);
