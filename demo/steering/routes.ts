/*
 * Lets tests and developers control the running services over HTTP. The routes reset everything,
 * prepare or release answers, read the request log, read and patch the data, and send or list
 * socket frames. They hold no data themselves but work on `state` and on what the other modules
 * keep, so a change applies to the requests that follow.
 */
import { Hono } from "hono";
import { fill } from "../base/collection";
import { notFound } from "../base/failures";
import { resetState, state } from "../base/state";
import { cutSockets, forgetFrames, sendFrame, sentFrames } from "../messages/socket";
import { forgetUploads } from "../site/uploads";
import { mergePatch } from "./mergePatch";
import { forgetPreparedAnswers, prepareAnswer, releaseAnswers } from "./preparedAnswers";
import { forgetRequests, sentRequests } from "./requestLog";

/** The routes of `localhost:4010` itself, by which tests and developers control the services. */
export const steering = new Hono();

const done = { ok: true };

steering.get("/", (context) => context.text("The demo services are running."));

steering.post("/reset", (context) => {
  resetState();
  // Also lets held requests go, so none is left hanging after a reset.
  forgetPreparedAnswers();
  forgetRequests();
  forgetFrames();
  forgetUploads();
  return context.json(done);
});

steering.post("/answers", async (context) => {
  prepareAnswer(await context.req.json());
  return context.json(done);
});

steering.delete("/answers/held", (context) => {
  releaseAnswers();
  return context.json(done);
});

steering.get("/requests", (context) => context.json(sentRequests()));

steering.delete("/requests", (context) => {
  forgetRequests();
  return context.json(done);
});

/** All data, or the part under a path such as `/state/stores/mugs/permissions`. */
steering.get("/state/*", (context) => {
  for (const store of Object.values(state.stores)) fill(store);
  // Drops the leading empty part and "state", so the example above becomes `stores`, `mugs`,
  // `permissions`. No keys at all give the whole state.
  const keys = new URL(context.req.url).pathname.split("/").slice(2).filter(Boolean).map(decodeURIComponent);
  const part = keys.reduce<unknown>((record, key) => (record as Record<string, unknown> | undefined)?.[key], state);
  // Only undefined is a 404; a stored null is returned as it is.
  if (part === undefined) throw notFound();
  return context.json(part);
});

steering.patch("/state", async (context) => {
  const patch = await context.req.json();
  for (const [name, changes] of Object.entries(patch.stores ?? {})) {
    const store = state.stores[name];
    // Runs before the merge, so that the patch is applied on top of what `fill` puts there. Only
    // the patched keys are filled.
    if (store) fill(store, Object.keys(changes ?? {}));
  }
  mergePatch(state, patch);
  return context.json(done);
});

steering.post("/frames", async (context) => {
  const { channel, message } = await context.req.json();
  return context.json({ ok: true, receivers: sendFrame(channel, message) });
});

steering.get("/frames", (context) => context.json(sentFrames()));

// Clears the recorded frames and also cuts the sockets.
steering.delete("/frames", (context) => {
  forgetFrames();
  cutSockets();
  return context.json(done);
});
