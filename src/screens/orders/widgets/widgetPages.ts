import { hostOf, WIDGETS_HOST } from "@/core/requests/addresses";
import { openUrl } from "@/platform/links";

/**
 * Widgets are third-party pages, so links to other hosts open in the browser. `page` is the main document: while it is a
 * widget, the frames in it may load any `url`.
 */
export function followInWidget(url: string, page = url): boolean {
  if (isOnWidgetsHost(page)) return true;
  if (/^(https?|mailto|tel):/i.test(url)) openUrl(url).catch(() => undefined);
  return false;
}

function isOnWidgetsHost(url: string): boolean {
  const host = hostOf(url);
  return /^https?:/i.test(url) && (host === WIDGETS_HOST || !!host?.endsWith(`.${WIDGETS_HOST}`));
}
