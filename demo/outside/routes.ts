/*
 * Plays the outside servers that the app talks to: a delivery service, a video site and a fallback
 * for other paths. A check for tokens runs before each handler. The answers are computed from the
 * request alone, with pictures from `drawPicture` and one sample film for all video ids.
 */
import { Hono } from "hono";
import { html } from "hono/html";
import { Failure } from "../base/failures";
import { hostOf } from "../base/hosts";
import { sampleFile } from "../messages/samples";
import { drawPicture } from "../site/pictures";

/** Third-party servers. They refuse requests with an access token, which the app must not send them. */
export const outside = new Hono();

// Must stay above the routes: Hono runs handlers in the order of registration, so a route placed
// earlier would skip the check.
outside.use(async (context, next) => {
  if (context.req.header("Authorization")) throw new Failure(400, { errors: ["A third party was sent the token"] });
  await next();
});

interface Question {
  order: { items_price: number | string; total_weight: number; shipping_address?: { full_locality_name?: string } };
}

/** A delivery service that computes its own prices. Without a place it offers nothing. */
outside.post("/delivery/prices", async ({ req, json }) => {
  const { order }: Question = await req.json();
  const place = order.shipping_address?.full_locality_name ?? "";
  if (!place) return json([]);
  // A single Cyrillic letter in the place switches titles and units to Russian.
  const isRussian = /\p{Script=Cyrillic}/u.test(place);
  // Each started unit of weight counts in full: 1.2 becomes 2, so the base is 310, and the options
  // cost 570, 310 and 730.
  const base = 240 + Math.ceil(order.total_weight) * 35;
  const option = (en: string, ru: string, price: number, days: string) => ({
    title: isRussian ? ru : en,
    price,
    delivery_interval: { description: `${days} ${isRussian ? "дн." : "days"}` },
  });
  return json([
    option("To the door", "До двери", base + 260, "2–4"),
    option("To a pick-up point", "До пункта выдачи", base, "3–5"),
    option("To the door in the evening", "До двери вечером", base + 420, "2–4"),
  ]);
});

/** A video site, with oEmbed data, preview pictures and a player. */
outside.get("/videos/oembed", ({ req, json, notFound }) => {
  // A missing `url` becomes an empty string, which cannot match, so the answer is a 404.
  const [, id] = /(?:v=|embed\/|\/)([\w-]+)(?:[?&].*)?$/.exec(req.query("url") ?? "") ?? [];
  if (!id) return notFound();
  return json({ title: "How it is made", thumbnail_url: `http://${hostOf("outside")}/videos/pictures/${id}.svg` });
});

outside.get("/videos/pictures/:name{.+\\.svg}", ({ req, body }) =>
  body(drawPicture("film", req.param("name")), 200, { "Content-Type": "image/svg+xml" }),
);

outside.get("/videos/embed/:id", (context) =>
  context.html(html`<!doctype html><title>${context.req.param("id")}</title>
    <style>body { margin: 0; background: #000 } video { width: 100vw; height: 100vh }</style>
    <video src="${sampleFile("steaming-mug.mp4").path}" autoplay muted loop controls playsinline></video>`),
);

// Has to be last, since it matches every path and method.
outside.all("*", (context) => context.json({}));
