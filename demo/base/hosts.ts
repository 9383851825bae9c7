import { samplesHost } from "../../app.config";

const { hostname: domain, port: namedPort } = new URL(`http://${samplesHost}`);

export const port = Number(namedPort || 4010);

/** Whether the services are reached from this computer only. */
export const isLocal = domain === "localhost";

/** The host of a service: `hostOf("mugs.stores")` is "mugs.stores.localhost:4010". */
export const hostOf = (name: string) => `${name}.${samplesHost}`;

/**
 * The path that the routes are matched with. It begins with the subdomain ("/stores/mugs/…"), and ids lose their ".json",
 * so that `/orders/:id{\\d+}` matches "/orders/12.json".
 */
export function routePath(url: string) {
  const { hostname, pathname } = new URL(url);
  const service = hostname.endsWith(`.${domain}`) ? hostname.slice(0, -domain.length - 1) : "steering";
  const host = service.split(".").reverse().join("/");
  return `/${host}${pathname.replace(/(\/\d+)\.json$/, "$1").replace(/\/$/, "")}`;
}
