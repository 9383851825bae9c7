/*
 * Joins all services into one app, where the order of registration decides who answers. CORS comes
 * first, then the steering routes, then a middleware that logs each request and applies a prepared
 * answer, then the APIs, and after them the web pages with their catch-all routes. Steering stands
 * above the middleware, so its own calls are not logged and use up no prepared answer.
 */
import { setTimeout as wait } from "node:timers/promises";
import type { HttpBindings } from "@hono/node-server";
import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response";
import { type Context, Hono } from "hono";
import { cors } from "hono/cors";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import { mobile } from "./accounts/routes";
import { addresses } from "./addresses/routes";
import { Failure } from "./base/failures";
import { routePath } from "./base/hosts";
import { messages, ticketService } from "./messages/routes";
import { outside } from "./outside/routes";
import { site, storeSite } from "./site/pages";
import { type PreparedAnswer, takePreparedAnswer, untilReleased } from "./steering/preparedAnswers";
import { noteRequest } from "./steering/requestLog";
import { steering } from "./steering/routes";
import { admin } from "./stores/routes";

/** All services. `routePath` puts the host's name at the beginning of the path. */
export const services = new Hono<{ Bindings: HttpBindings }>({ getPath: (request) => routePath(request.url) });

// Preflight requests are answered here, so they never reach the log or the prepared answers.
services.use(cors({ origin: "*", maxAge: 7200 }));

services.route("/steering", steering);

services.use(async (context, next) => {
  const noted = await noteRequest(context.req);
  const prepared = takePreparedAnswer(context.req.method, context.req.url);
  if (prepared?.delay) await wait(prepared.delay);
  if (prepared?.held) await untilReleased();
  // An answer with only a delay or a hold has nothing to send, so `given` stays undefined and the
  // usual route answers. A `body` of null does count as given.
  const given = prepared && (prepared.status || prepared.body !== undefined) ? prepared : undefined;
  // A lost answer still runs the route for its effects, and the next line replaces the response.
  if (!given || given.lost) await next();
  if (given) context.res = answerWith(context, given);
  // Read after the replacement, so the log shows the status that was sent, but before `cutAnswer`,
  // which returns only a marker.
  noted.status = context.res.status;
  if (prepared?.lost && !given) context.res = await cutAnswer(context);
});

services.route("/accounts/mobile", mobile);
services.route("/stores/:store/admin", admin);
services.route("/messages", messages);
services.route("/tickets", ticketService);

// Unknown API paths get a 404 instead of the web pages below.
services.all("/accounts/mobile/*", (context) => context.notFound());
services.all("/stores/:store/admin/*", (context) => context.notFound());

services.route("/accounts", site);
services.route("/site", site);
services.route("/widgets", site);
services.route("/stores/:store", storeSite);

services.route("/outside", outside);
services.route("/addresses", addresses);

services.notFound((context) => context.json({ errors: [`Nothing at ${context.req.path}`] }, 404));

// A `Failure` brings its own status and body; any other error is printed and becomes a 500.
services.onError((error, context) => {
  if (error instanceof Failure) return context.json(error.body, error.status);
  console.error(context.req.method, context.req.url, error);
  return context.json({ errors: [String(error)] }, 500);
});

/** Sends a string as HTML, like the error page of a proxy, and anything else as JSON. */
function answerWith(context: Context, { status = 200, body = {} }: PreparedAnswer) {
  if (status === 204) return context.body(null, status);
  const filled = status as ContentfulStatusCode;
  return typeof body === "string" ? context.html(body, filled) : context.json(body as object, filled);
}

/** Closes the socket in the middle of the body. Before the headers, the browser would retry by itself. */
async function cutAnswer(context: Context<{ Bindings: HttpBindings }>) {
  const { outgoing } = context.env;
  // The length promises 1000 bytes but one is written, so the client sees a broken transfer and
  // not a short answer.
  outgoing.writeHead(200, { ...Object.fromEntries(context.res.headers), "Content-Length": "1000" });
  await new Promise<void>((resolve) => outgoing.write(" ", () => resolve()));
  await wait(20);
  outgoing.destroy();
  // Tells the Node adapter not to write a response of its own.
  return RESPONSE_ALREADY_SENT;
}
