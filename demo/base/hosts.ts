export const port = 4010;

/** The address of a service as the app is told it: `hostOf("mugs.stores")` is "mugs.stores.localhost:4010". */
export const hostOf = (name: string) => `${name}.localhost:${port}`;

/**
 * The path by which routes are found: the host's name comes first, without ".localhost",
 * and ids lose their ".json", so that `/orders/:id{\\d+}` finds "/orders/12.json".
 */
export function routePath(url: string) {
  const { hostname, pathname } = new URL(url);
  const [tld, service = "steering", store] = hostname.split(".").reverse();
  const host = tld !== "localhost" ? "steering" : store ? `${service}/${store}` : service;
  return `/${host}${pathname.replace(/(\/\d+)\.json$/, "$1").replace(/\/$/, "")}`;
}
