/*
 * Serves simple web pages for two route sets, `site` and `storeSite`. Both get the uploaded files
 * and drawn pictures first, then their own pages, and end in a catch-all. Nearly all pages go
 * through `page`, which prints a title, a text and the address, so one can see where a link led.
 */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import { drawPicture } from "./pictures";
import { uploadRoutes } from "./uploads";

/** The web pages of the platform, of the accounts service and of the order widgets. */
export const site = new Hono();

/** A store's public site and, under "/admin2", its back office. */
export const storeSite = new Hono();

// Runs before the "*" routes below are added, which would otherwise answer these paths.
for (const pages of [site, storeSite]) {
  pages.route("/", uploadRoutes);
  pages.get("/pictures/:kind/:name{.+\\.svg}", ({ req, body }) =>
    body(drawPicture(req.param("kind"), req.param("name")), 200, { "Content-Type": "image/svg+xml" }),
  );
}

site.get("/page/terms_of_use", (context) =>
  page(context, "Terms of use", "You may use Tarvelo to sell mugs and lamps."),
);
site.get("/page/privacy", (context) => page(context, "Privacy policy", "What you type here stays on this computer."));
// Order widgets.
site.get("/parcel/:order", (context) => page(context, "Your parcel", "It left the warehouse and is on its way."));
site.get("/points/:order", (context) => page(context, "Bonus points", "This order brings 120 points."));
site.get("*", (context) => page(context, "Tarvelo"));

// Sign-in keeps no session: the user travels in the `as` parameter. With `continue=/admin2/orders`
// and `as=5` the redirect goes to `/admin2/orders?as=5`, and the back office reads it there.
// Without `as` the value is empty and that page says "Not signed in".
storeSite.get("/sign_in", ({ req, redirect }) => {
  const target = new URL(req.query("continue") ?? "/", req.url);
  target.searchParams.set("as", req.query("as") ?? "");
  return redirect(target.href);
});
storeSite.get("/admin2/*", (context) => {
  const user = context.req.query("as");
  return page(context, "Back office", user ? `Signed in as ${user}` : "Not signed in");
});
storeSite.get("*", (context) => page(context, "Store"));

/** A page that shows its title and URL. */
function page({ req, html: answer }: Context, title: string, text = "") {
  const { host, pathname } = new URL(req.url);
  // Hono's `html` escapes the inserted values, so text from the query is shown as text.
  return answer(html`<!doctype html>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width" />
    <title>${title}</title>
    <style>
      body { font: 16px/1.5 system-ui; color: #2b2d33; max-width: 40em; margin: 2em auto; padding: 0 1em; }
      small { color: #8b8f94; }
    </style>
    <h1>${title}</h1>
    <p>${text}</p>
    <small>${host}${pathname}</small>`);
}
