import { openUrl } from "@/platform/links";
import { settings } from "@/platform/settings";

export const {
  AUTH_DOMAIN,
  TICKETS_DOMAIN,
  MESSENGERS_DOMAIN,
  MESSENGERS_SOCKET,
  ADDRESS_SUGGESTIONS_DOMAIN,
  TARVELO_WEBSITE_DOMAIN,
  SITE_PICTURES_DOMAIN,
  VIDEO_SITE,
  WIDGETS_HOST,
  STORE_HOST_SUFFIX,
} = settings;

export const buildUrl = (protocol: string, host: string, path = "") =>
  hasHttpProtocol(path) ? path : `${protocol}://${host}${path}`;

export const buildAdmin2Url = (protocol: string, host: string, path = "home") => `${protocol}://${host}/admin2/${path}`;

/** The public page of an order on the store's site. */
export const buildShareUrl = (orderKey: string, protocol: string, host: string) =>
  `${protocol}://${host}/orders/${orderKey}`;

export const removeUrlParams = (url: string) => url.split("?", 1)[0] ?? "";

export const hasHttpProtocol = (text: string) => text.startsWith("http");

/** The host with its port; undefined if the text is no URL. */
export function hostOf(url: string): string | undefined {
  return /^[a-z][a-z\d+.-]*:\/\/(?:[^/\\?#@]*@)?([^/\\?#]+)/i.exec(url)?.[1]?.toLowerCase();
}

export const openTempUrl = (answer: { url: string }) => openUrl(answer.url);
export const goToAuthorizationPage = () => openUrl(`${AUTH_DOMAIN}/home`);
export const goToOfferPage = () => openUrl(`${TARVELO_WEBSITE_DOMAIN}/page/terms_of_use`);
export const goToPrivacyPolicyPage = () => openUrl(`${TARVELO_WEBSITE_DOMAIN}/page/privacy`);
