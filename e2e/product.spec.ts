/*
 * Browser tests of a product's card and of the screens reached from it, from titles, pictures and
 * descriptions to variants, options, categories and bundles, and of making new products. Most of
 * them open the card through a pushed `path`, act by the names of buttons and fields, and compare
 * the body of the last PUT with exactly what was changed. `services` plays the store: it alters
 * data as a colleague would and takes prepared answers, such as an error, a lost reply or one held
 * until release. Such an answer must be prepared before the click that causes the request. Sent
 * bodies are read once, so a test first waits for a visible sign that saving has ended.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

/**
 * This gives the page's global a type for the callbacks of page.evaluate; outside the browser
 * there is no such object.
 */
declare const phone: typeof playedPhone;

/**
 * This returns without waiting for the card, so that it also suits bundles, which lack the text
 * that openProduct waits for. It may use followNotice, declared further down, because its body
 * runs when a test calls it, after the whole module has been evaluated.
 */
const openById = async (page: Page, id: number) => {
  await enterStore(page, "Mugs", "vera@staff.example");
  await untilLoaded(page);
  await followNotice(page, id);
};

/**
 * Account 1 is the store that openById enters, so no question about changing the store comes up.
 * It can also be called alone, to return to a card while the app is running.
 */
const followNotice = async (page: Page, id: number) => {
  const path = JSON.stringify({ stack: "ProductsStack", screen: "Product", params: { id } });
  await page.evaluate((data) => phone.push({ id: "a", data }, "opened"), { account_id: 1, user_id: 1, path });
};

/**
 * Suits ordinary products: a bundle such as product 37 shows its components instead of this text,
 * and the wait would fail.
 */
const openProduct = async (page: Page, id: number) => {
  await openById(page, id);
  await expect(page.getByText("Prices and remains")).toBeVisible();
};

const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });

/**
 * Gives undefined if no request had this method. It doesn't wait for a request that is still to
 * come, so call it after the screen shows that saving is over.
 */
const lastSent = async (method: string) =>
  (await services.requests()).findLast((request) => request.method === method)?.body;

test("a title is refused, then saved without any other field", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Edit").click();
  const title = page.getByLabel("Title");
  // A lone space counts as empty although the field has a character in it. The refusal leaves the
  // field as typed, which the check after it shows.
  await title.fill(" ");
  await button(page, "Save").click();
  await expect(page.getByText("can't be empty", { exact: true })).toBeVisible();
  await expect(title).toHaveValue(" ");

  await title.fill("Mug of the month");
  await button(page, "Save").click();
  await expect(heading(page, "Mug of the month")).toBeVisible();
  await expect(button(page, "Edit")).toBeVisible();
  // The comparison covers the whole body, so any further field sent along would fail it.
  expect(await lastSent("PUT")).toEqual({ title: "Mug of the month" });
});

test("pictures are added and removed while a title is typed, and cancelling drops only the typing", async ({
  page,
}) => {
  await openProduct(page, 1);
  // In edit mode the same pictures are named "Delete, Photo, 1" instead of "Photo, 1". Matching
  // both forms lets the count taken before editing be compared with those taken during and after
  // it.
  const pictures = page.getByRole("button", { name: /^(Delete, )?Photo, \d$/ });
  const count = await pictures.count();
  await button(page, "Edit").click();
  await page.getByLabel("Title").fill("Half a title");
  await pictures.first().click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Yes" }).click();
  // The picture is gone as soon as the question is answered, before anything is saved. This is why
  // leaving the form at the end doesn't bring it back, while the typed title is dropped.
  await expect(pictures).toHaveCount(count - 1);
  await expect(page.getByLabel("Title")).toHaveValue("Half a title");
  await button(page, "Close").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Leave" }).click();
  await expect(heading(page, "Half a title")).toHaveCount(0);
  await expect(pictures).toHaveCount(count - 1);
});

test("an address is copied if no other app can open it, and the user is told", async ({ page }) => {
  // The script has to be registered before openProduct loads the page, as it runs at the start of
  // each page load. It hides the browser's own sharing, which leaves copying as the way out.
  await page.addInitScript(() => Object.assign(navigator, { share: undefined }));
  await openProduct(page, 1);
  await button(page, "Menu").click();
  await button(page, "Share").click();
  await expect(page.getByText("The link was copied")).toBeVisible();
});

test("a copy opens in the place of its original, and can be deleted", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Menu").click();
  await page.getByRole("dialog").getByText("Copy", { exact: true }).click();
  await page.getByRole("dialog").getByLabel("Title").fill("A second mug");
  await page.getByRole("dialog").getByLabel("Item ID").fill("M-2");
  // The name must be exact and within the dialog, to press the button that makes the copy.
  await page.getByRole("dialog").getByRole("button", { name: "Copy", exact: true }).click();
  await expect(heading(page, "A second mug")).toBeVisible();
  await expect(page.getByText("Item ID: M-2").first()).toBeVisible();
  await button(page, "Menu").click();
  await page.getByRole("dialog").getByText("Delete", { exact: true }).click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
  await expect(heading(page, "A second mug")).toHaveCount(0);
});

/** Enters a figure of a variant in its sheet. */
const enter = async (page: Page, name: RegExp, text: string) => {
  // The name is a pattern because the button's label also holds the current figure. Waiting at the
  // end until the sheet is gone keeps the next "Save" that a test presses from being the sheet's.
  await page.getByRole("button", { name }).click();
  await page.getByRole("dialog").getByRole("textbox").fill(text);
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
};

test("a variant's price is corrected without sending its stock, which may be sold meanwhile", async ({ page }) => {
  await openProduct(page, 1);
  await page.getByRole("button", { name: /Item ID: 1-1/ }).click();
  // A decimal comma is accepted: "650,5" is shown as 650.5 and sent as the number 650.5. The stock
  // is absent from the body, so a sale made in the meantime isn't overwritten.
  await enter(page, /^Price \*/, "650,5");
  await button(page, "Save").click();
  await expect(page.getByRole("button", { name: /Item ID: 1-1/ })).toContainText("650.5");
  expect(await lastSent("PUT")).toEqual({ price: 650.5 });

  await page.getByRole("button", { name: /Item ID: 1-1/ }).click();
  // An emptied stock means that there is no limit: the variant shows ∞ and null is sent, not 0.
  await enter(page, /^In stock/, "");
  await button(page, "Save").click();
  await expect(page.getByRole("button", { name: /Item ID: 1-1/ })).toContainText("∞");
  expect(await lastSent("PUT")).toEqual({ quantity: null });
});

test("a new variant begins with the last one's options, and is refused without a price", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "+ variant").click();
  await page.getByLabel("Item ID").fill("1-NEW");
  // That this button is already named "Sky blue" shows that the new variant has taken over the
  // last one's colour. Choosing White then makes it differ.
  await button(page, "Colour, Sky blue").click();
  await page.getByText("White", { exact: true }).last().click();
  await button(page, "Save").click();
  await expect(page.getByText("can't be empty", { exact: true })).toBeVisible();
  await enter(page, /^Price \*/, "100");
  await button(page, "Save").click();
  await expect(page.getByRole("button", { name: /Item ID: 1-NEW/ })).toContainText("White");
  // One row and no more: the attempt that was refused for its missing price has created nothing.
  await expect(page.getByRole("button", { name: /Item ID: 1-NEW/ })).toHaveCount(1);
});

test("a new product opens with its pictures and is made once, although the answer was lost", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Products" }).click();
  await expect(page.getByRole("button", { name: /Item ID:/ }).first()).toBeVisible();
  await button(page, "Add").click();
  await button(page, "Product").click();
  await button(page, "Save").click();
  // The title and the price are the two required fields.
  await expect(page.getByText("Required field")).toHaveCount(2);
  await page.getByLabel("Title").fill("Zebra mug");
  await enter(page, /^Price \*/, "100");
  // The product is made, but the app doesn't get to know it, and the next step, adding it to a
  // category, fails once. The app thus has to find the product again instead of making a second
  // one.
  await services.answer({ method: "POST", path: "/admin/products.json", lost: true });
  await services.answer({ method: "POST", path: "/admin/collects/group_create.json", status: 500 });
  await button(page, "Save").click();
  const asked = async () =>
    (await services.requests()).filter(({ path }) => path.endsWith("/group_create.json")).length;
  // One attempt to add the product to its category shows that the app got past the lost answer.
  await expect.poll(asked).toBe(1);
  // The product exists by now: only adding it to its category has failed.
  await expect(async () => {
    // The button may vanish between the look and the click. The short timeout makes such a click
    // fail quickly, and toPass then runs the block again until the second attempt has been
    // counted.
    if (await button(page, "Save").isVisible()) await button(page, "Save").click({ timeout: 1000 });
    expect(await asked()).toBe(2);
  }).toPass();
  await expect(heading(page, "Zebra mug")).toBeVisible();
  await expect(button(page, "Edit")).toBeVisible();
  const sent = (await services.requests()).filter(
    ({ method, path }) => method === "POST" && path.endsWith("/admin/products.json"),
  );
  // A single POST was sent for the product through both failures, and accordingly the list below
  // shows a single row.
  expect(sent).toHaveLength(1);
  await button(page, "Back").click();
  await expect(page.getByRole("button", { name: /^Zebra mug.*100 ₽/ })).toHaveCount(1);
});

test("a description is edited as formatted text, and saved with the card", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Edit").click();
  await button(page, "Edit, Short description").click();
  const text = page.getByRole("textbox", { name: "Type a text..." });
  await expect(text).toContainText("Glazed by hand");
  // A change that was undone doesn't count as unsaved.
  await page.keyboard.type("Not");
  await button(page, "Undo").click();
  // No question about unsaved text appears here, which is what the comment above claims: after
  // Undo the text equals the one that was loaded.
  await button(page, "Back").last().click();
  await button(page, "Edit, Short description").click();
  await expect(text).toContainText("Glazed by hand");
  // Selecting everything makes the typing replace the old text. Typing ends the selection, so it's
  // made again before Bold.
  await page.keyboard.press("Control+a");
  await page.keyboard.type("Painted");
  await page.keyboard.press("Control+a");
  await button(page, "Bold").click();
  // Two buttons are named Save while the editor lies above the card. The last one is the editor's,
  // which hands the text to the card; the card's own, pressed afterwards, sends it.
  await button(page, "Save").last().click();
  await expect(button(page, "Short description, Painted")).toBeVisible();
  await button(page, "Save").click();
  await expect(button(page, "Edit")).toBeVisible();
  // Browsers may leave a <br> at the end of an edited line, so one is allowed.
  expect(await lastSent("PUT")).toEqual({ short_description: expect.stringMatching(/<b>Painted(<br>)?<\/b>/) });
});

test("a description as high as the window doesn't grow endlessly", async ({ page }) => {
  // 100vh is the height of the frame that shows the text. If the frame were simply fitted to its
  // content, the div would grow along with it, and the line "Handmade" below would make the
  // content higher than the frame each time, without end.
  const short_description = '<div style="min-height: 100vh">Mugs</div>Handmade';
  await services.change({ stores: { mugs: { products: { 1: { short_description } } } } });
  await openProduct(page, 1);
  await button(page, "Short description, Mugs Handmade").click();
  const height = await page
    .frameLocator("iframe")
    .locator("main")
    .evaluate(async (text) => {
      // Thirty frames give such growth time to show before the height is measured.
      for (let frames = 0; frames < 30; frames++) await new Promise(requestAnimationFrame);
      return text.clientHeight;
    });
  expect(height).toBeLessThan(100);
});

test("the editor keeps folding sections, and warns beforehand about tags that it can't keep", async ({ page }) => {
  // It has one tag that the editor can't keep, <style>, and one that it can, <details>. The
  // warning must name the first and not the second.
  const short_description = "<style>p { color: red }</style><details><summary>Care</summary>By hand</details>";
  await services.change({ stores: { mugs: { products: { 1: { short_description } } } } });
  await openProduct(page, 1);
  await button(page, "Edit").click();
  await button(page, "Edit, Short description").click();
  await expect(page.getByText("can’t keep everything in this text: <style>.")).toBeVisible();
  await expect(page.getByRole("textbox", { name: "Type a text..." })).toContainText("By hand");
  await page.keyboard.type(" only");
  // The line becomes a heading and then plain text again, so it ends as it began. Each round also
  // checks that the list of styles marks the current one before another is chosen.
  for (const [before, next] of [
    ["Plain text", "Heading 2"],
    ["Heading 2", "Plain text"],
  ] as const) {
    await button(page, "Heading").click();
    await expect(page.getByRole("radio", { checked: true })).toContainText(before);
    await page.getByRole("radio", { name: next }).click();
  }
  await button(page, "Save").last().click();
  await button(page, "Save").click();
  await expect(button(page, "Edit")).toBeVisible();
  // The anchors at both ends prove that the <style> is gone and that nothing was put outside the
  // section; the typed " only" has landed within it.
  expect(await lastSent("PUT")).toEqual({
    short_description: expect.stringMatching(/^<details><summary>Care<\/summary>.*By hand only.*<\/details>$/),
  });
});

/** Keyboards on Android don't name their keys. */
async function pressAndroidBackspace(page: Page) {
  // A session of the browser's debugging protocol is available in Chromium alone, so tests that
  // use this helper can't run in other browsers.
  const browser = await page.context().newCDPSession(page);
  // The key event doesn't say that it is Backspace. The deletion comes from the command sent with
  // it, so an editor that looks at key names alone would miss it.
  const key = { type: "rawKeyDown", key: "Unidentified", windowsVirtualKeyCode: 229 } as const;
  await browser.send("Input.dispatchKeyEvent", { ...key, commands: ["DeleteBackward"] });
}

test("the editor keeps a table's cells", async ({ page }) => {
  // The same function builds both the text at the start and the expected result, so the cell
  // "Height" and the paragraph "Blue" are also checked for having stayed untouched.
  const textWith = (cells: string) => `<table><tbody><tr><td>Height</td>${cells}</tr></tbody></table><p>Blue</p>`;
  const short_description = textWith("<td>8 cm</td><td>3 in</td>");
  await services.change({ stores: { mugs: { products: { 1: { short_description } } } } });
  await openProduct(page, 1);
  await button(page, "Edit").click();
  await button(page, "Edit, Short description").click();
  const text = page.getByRole("textbox", { name: "Type a text..." });

  await text.getByText("8 cm").click();
  // A list can't be begun inside a cell.
  await expect(button(page, "Bullet list")).toBeDisabled();
  // Backspace at the start of a cell and Delete at its end must not join it with its neighbours.
  // The asterisk and the space stay as typed instead of turning into a list, which gives "* 8 cm".
  for (const key of ["Home", "Backspace", "*", " ", "End", "Delete"]) await page.keyboard.press(key);
  await text.getByText("Blue").click();
  await page.keyboard.press("Home");
  // At the start of the paragraph below the table, neither kind of Backspace may pull its text
  // into the last cell.
  await pressAndroidBackspace(page);
  await page.keyboard.press("Backspace");
  // From the middle of one cell to that of the next one.
  await text.getByText("8 cm").click();
  await page.keyboard.press("End");
  // The first step crosses the border between the cells and the other two take "3" and the space.
  // Typing over this selection leaves "* 8 cm!" and "in", still in two cells.
  for (let letters = 0; letters < 3; letters++) await page.keyboard.press("Shift+ArrowRight");
  await page.keyboard.type("!");

  await button(page, "Save").last().click();
  await button(page, "Save").click();
  await expect(button(page, "Edit")).toBeVisible();
  expect(await lastSent("PUT")).toEqual({ short_description: textWith("<td>* 8 cm!</td><td>in</td>") });
});

test("tasks are written, ticked and joined like other lines", async ({ page }) => {
  await services.change({ stores: { mugs: { products: { 1: { short_description: "" } } } } });
  await openProduct(page, 1);
  await button(page, "Edit").click();
  await button(page, "Edit, Short description").click();
  const text = page.getByRole("textbox", { name: "Type a text..." });
  // An editor that opens with an empty text has the focus by itself, so typing can begin without a
  // click.
  await expect(text).toBeFocused();
  await button(page, "Task list").click();
  await page.keyboard.type("Rinse");
  // In each round Enter adds an empty task, the first Backspace joins it to the line above, and
  // the second deletes the "e" of "Rinse", which is then typed again. Had the joining taken two
  // presses, the result would be "Rinsee". Both kinds of keyboard have to behave alike.
  for (const pressBackspace of [() => page.keyboard.press("Backspace"), () => pressAndroidBackspace(page)]) {
    await page.keyboard.press("Enter");
    await pressBackspace();
    await pressBackspace();
    await page.keyboard.type("e");
  }
  await page.keyboard.press("Enter");
  await page.keyboard.type("Dry");
  // The position is near the left edge of the item, where its checkbox is. A click in the middle
  // would merely place the cursor in the text.
  await text
    .getByRole("listitem")
    .last()
    .click({ position: { x: 8, y: 10 } });
  await expect(text).toMatchAriaSnapshot(`
    - list:
      - listitem: /not done.*Rinse/
      - listitem: /^done.*Dry/
  `);

  await button(page, "Save").last().click();
  await button(page, "Save").click();
  await expect(button(page, "Edit")).toBeVisible();
  const { short_description } = (await lastSent("PUT")) as { short_description: string };
  // Line breaks that the browser may add are taken out before comparing. What counts is that each
  // task is saved as a real checkbox, ticked for "Dry" alone.
  expect(short_description.replaceAll("<br>", "")).toBe(
    '<ul><li><input type="checkbox">&nbsp;Rinse</li><li><input type="checkbox" checked="">&nbsp;Dry</li></ul>',
  );

  // Of a cleared text no checkbox is left on the store's site.
  await button(page, "Edit").click();
  await button(page, "Edit, Short description").click();
  await expect(text).toContainText("Dry");
  for (const key of ["Control+a", "Delete"]) await page.keyboard.press(key);
  await button(page, "Save").last().click();
  await button(page, "Save").click();
  await expect(button(page, "Edit")).toBeVisible();
  // An empty string is sent, with no remains of the list's markup.
  expect(await lastSent("PUT")).toEqual({ short_description: "" });
});

test("a bundle opened by its id loads its components, which can be changed while a title is typed", async ({
  page,
}) => {
  // The catalogue below the card must not load the components, either.
  for (const path of ["/admin/products/by_ids.json", "/admin/mobile/products.json"]) {
    // With both lists empty, the components find no product to show, just as if their products had
    // been deleted.
    await services.answer({ method: "GET", path, status: 200, body: [], times: 0 });
  }
  await openById(page, 37);
  // Components whose product is deleted still have rows, so that they can be removed.
  await expect(page.getByRole("button", { name: /removed.*In Bundle:/ })).toHaveCount(3);
  // From here on the usual answers are given again, and updating the card must turn the three
  // "removed" rows into ordinary ones.
  await services.reset();
  await button(page, "Update").press("Enter");
  const components = page.getByRole("button", { name: /In Bundle:/ });
  await expect(components.filter({ hasNotText: "removed" })).toHaveCount(3);
  // A bundle's card has no such section, which is why this test doesn't use openProduct.
  await expect(page.getByText("Prices and remains")).toHaveCount(0);
  await button(page, "Edit").click();
  await page.getByLabel("Title").fill("Half a title");

  await enter(page, /^Teapot.*In Bundle:/, "2,5");
  await expect(components.first()).toContainText("In Bundle: 2.5");
  // The change is sent at once and on its own, naming just the changed component; the title that
  // is being typed isn't part of it.
  expect(await lastSent("PUT")).toEqual({
    product_bundle_components_attributes: [{ id: expect.any(Number), quantity: 2.5 }],
  });
  await page.getByRole("button", { name: /^Delete, Teapot/ }).click();
  await expect(components).toHaveCount(2);

  await enter(page, /^Bundle total/, "1234.5");
  // The card shows the total rounded, 1235, while the exact 1234.5 is what gets sent.
  await expect(page.getByRole("button", { name: /^Bundle total/ })).toContainText("1235");
  expect(await lastSent("PUT")).toEqual({ price: 1234.5 });
  await expect(page.getByLabel("Title")).toHaveValue("Half a title");
});

test("videos are played, added and taken away", async ({ page }) => {
  await openProduct(page, 1);
  // Matches the names both in and out of edit mode, as with the pictures.
  const videos = page.getByRole("button", { name: /^(Delete, )?Video, \d$/ });
  await expect(videos).toHaveCount(2);
  await videos.first().click();
  await expect(page.frameLocator("iframe").locator("video")).toBeVisible();
  await button(page, "Back").last().click();

  await button(page, "Add, Video").click();
  const link = page.getByRole("dialog").getByRole("textbox");
  await link.fill("https://youtu.be/new-mug");
  // The first attempt fails. The sheet must then stay open with its link, and its button must
  // return to "Add", so that a second click is enough.
  await services.answer({ method: "POST", path: "/admin/mobile/video_links.json", status: 500 });
  const add = page.getByRole("dialog").getByRole("button", { name: "Add" });
  await add.click();
  await expect(add).toHaveText("Add");
  await expect(link).toHaveValue("https://youtu.be/new-mug");
  await add.click();
  await expect(videos).toHaveCount(3);
  await button(page, "Edit").click();
  // The new video was put last, so it is number 3.
  await page.getByRole("button", { name: "Delete, Video, 3" }).click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Yes" }).click();
  await expect(page.getByRole("button", { name: /^Delete, Video/ })).toHaveCount(2);
});

const pickTwo = async (page: Page) => {
  await button(page, "Add, Photo").click();
  // Waiting has to begin before the click: the file chooser may open at once, and its event would
  // be missed. The same file is given twice, which makes two pictures to upload.
  const choosing = page.waitForEvent("filechooser");
  await page.getByText("Choose from Camera Roll").click();
  await (await choosing).setFiles(["demo/messages/files/blue-mug.jpg", "demo/messages/files/blue-mug.jpg"]);
};

/** Adds the pictures uncropped, one after the other, until the strip shows `count`. */
const leaveUncut = (page: Page, count: number) =>
  expect(async () => {
    // The app asks about one picture after the other, and the button can be gone in between or
    // vanish before the click. A failed round is simply repeated until the count is right.
    // Pictures still loading have another name and aren't counted.
    const leave = button(page, "Don’t edit");
    if (await leave.isVisible()) await leave.click({ timeout: 1000 });
    expect(await page.getByRole("button", { name: /^Photo, \d$/ }).count()).toBe(count);
  }).toPass();

test("a new product gets its category and two pictures, one of them cropped", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Products" }).click();
  await button(page, "Tea").click();
  await expect(heading(page, "Tea")).toBeVisible();
  // The category's screen lies above the list of products, so the last button named Add is the one
  // that belongs to Tea.
  await button(page, "Add").last().click();
  await button(page, "Product").click();
  await page.getByLabel("Title").fill("Zebra tea");
  await enter(page, /^Price \*/, "100");

  await pickTwo(page);
  // The first picture is accepted with its crop; the second is left as it is by leaveUncut.
  await button(page, "Ok").click();
  await leaveUncut(page, 2);
  await button(page, "Back").last().click();
  // Choosing to stay must keep the title, the price and both pictures, as the rest of the test
  // saves them.
  await page.getByRole("alertdialog").getByRole("button", { name: "Stay" }).click();
  // The product gets saved but not its place in the category. The app says so, and a second Save
  // has to complete it.
  await services.answer({ method: "POST", path: "/admin/collects/group_create.json", status: 500 });
  await button(page, "Save").click();
  await expect(page.getByText(/isn’t in its category yet/)).toBeVisible();
  await button(page, "Save").click();

  await expect(heading(page, "Zebra tea")).toBeVisible();
  await expect(page.getByRole("button", { name: /^Photo, \d$/ })).toHaveCount(2);
  // Back leads to the category from which the product was begun, and the new product is already in
  // its list.
  await button(page, "Back").click();
  await expect(heading(page, "Tea")).toBeVisible();
  await expect(page.getByRole("button", { name: /^Zebra tea/ })).toBeVisible();
});

test("a new product whose category was deleted meanwhile opens nevertheless", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Products" }).click();
  await button(page, "Add").click();
  await button(page, "Product").click();
  await page.getByLabel("Title").fill("Zebra mug");
  await enter(page, /^Price \*/, "100");
  // A category that no longer exists can't be added to, however often it's tried. Unlike after a
  // status of 500, the product opens without a second Save.
  await services.answer({ method: "POST", path: "/admin/collects/group_create.json", status: 404, body: {} });
  await button(page, "Save").click();
  await expect(heading(page, "Zebra mug")).toBeVisible();
  await expect(button(page, "Edit")).toBeVisible();
});

test("a similar product is picked for a bundle, and opens on a product's card", async ({ page }) => {
  await openById(page, 37);
  await expect(page.getByText("Bundle components")).toBeVisible();
  await button(page, "Add, Similars products").click();
  await button(page, "Mugs").click();
  // Back on the card, a GET starts before the POST has changed anything, and is answered after it: its list is
  // outdated.
  const path = "/admin/products/37/similars.json";
  // The POST stays unanswered until release, while the GET gets an empty list after 1500 ms, the
  // state from before the addition.
  await services.answer({ method: "POST", path, held: true });
  await services.answer({ method: "GET", path, status: 200, body: [], delay: 1500 });
  // Both waits are set up before the click, so that a quick request or answer isn't missed.
  const asked = page.waitForRequest((request) => request.url().includes(path) && request.method() === "GET");
  const late = page.waitForResponse((answer) => answer.url().includes(path) && answer.request().method() === "GET");
  await page
    .getByRole("button", { name: /^Porcelain mug “Quiet forest”, 350 ml.*Item ID/ })
    .first()
    .click();
  await expect(heading(page, "Tea for two “Quiet forest”")).toBeVisible();
  await asked;
  // The order is what this test is about: the GET has started, then the POST goes through, and the
  // outdated empty list arrives last. The picked product must still be on the card afterwards.
  await services.release();
  await late;
  await button(page, "Porcelain mug “Quiet forest”, 350 ml").click();
  // The similar product is an ordinary one, so its card shows this text; Back then returns to the
  // bundle.
  await expect(page.getByText("Prices and remains")).toBeVisible();
  await button(page, "Back").click();
  await expect(page.getByText("Bundle components")).toBeVisible();
});

test("the other pictures are uploaded although one fails, and the error stays visible", async ({ page }) => {
  await openProduct(page, 1);
  const count = await page.getByRole("button", { name: /^Photo, \d$/ }).count();
  // One of the two uploads gets this error, so the strip grows by one picture only.
  await services.answer({ method: "POST", path: "/admin/products/1/images.json", status: 500 });
  await pickTwo(page);
  await leaveUncut(page, count + 1);
  await expect(page.getByText(/^Image upload fail/)).toBeVisible();
  // The success of the other upload must not cover or replace the error.
  await expect(page.getByText("Changed successfully")).toHaveCount(0);
});

test("pending uploads are still shown after a look elsewhere, and changing the store asks first", async ({ page }) => {
  await openProduct(page, 1);
  const pictures = page.getByRole("button", { name: /^Photo, \d$/ });
  const count = await pictures.count();
  const path = "/admin/products/1/images.json";
  // The first upload fails after half a second and the second stays under way, so that both states
  // can be looked at together.
  await services.answer({ method: "POST", path, status: 500, delay: 500 });
  await services.answer({ method: "POST", path, held: true });
  await pickTwo(page);
  // The string's two characters make two rounds, one for each picture.
  for (const _ of "12") await button(page, "Don’t edit").click();
  await button(page, "Back").click();
  await expect(button(page, "Repeat, Photo")).toHaveCount(0);
  await followNotice(page, 1);
  // One upload is still loading, and the failed one offers to be repeated. The card has kept both
  // although it was closed in between.
  await expect(page.getByLabel("Loading..., Photo")).toHaveCount(1);
  await button(page, "Repeat, Photo").click();
  await page.getByRole("dialog").getByText("Repeat").click();
  await expect(page.getByLabel("Loading..., Photo")).toHaveCount(2);

  // A link to another store asks twice: first whether to change the store, then, because uploads
  // are pending, whether to leave them. After Stay both pictures still arrive.
  await page.evaluate(() => phone.link("tarvelo://login/lamps", "running"));
  await button(page, "Yes").click();
  await expect(page.getByRole("alertdialog")).toContainText("Some photos haven’t arrived yet");
  await button(page, "Stay").click();
  await services.release();
  await expect(pictures).toHaveCount(count + 2);
  await expect(page.getByLabel("Loading..., Photo")).toHaveCount(0);
});

test("a refused option keeps what was typed, and leaving a half-made choice asks first", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Options").click();
  await button(page, "Add").click();
  const text = page.getByRole("dialog").getByRole("textbox");
  await text.fill("Handle");
  await button(page, "Next").click();
  await text.fill("Left");
  // An option is entered in two steps, its name and then its first value. The refusal concerns the
  // name, so the sheet has to go back to the first step.
  await services.answer({ method: "POST", path: "*/option_names.json", status: 422, body: { title: ["is taken"] } });
  await button(page, "Create").click();
  await expect(page.getByRole("dialog").getByText("is taken")).toBeVisible();
  await expect(text).toHaveValue("Handle");
  await text.fill("Grip");
  // The message goes away once the name is changed.
  await expect(page.getByRole("dialog").getByText("is taken")).toHaveCount(0);
  await button(page, "Next").click();
  await expect(text).toHaveValue("Left");
  // This time the name is accepted and the value refused, so the sheet stays at the second step
  // with its text.
  await services.answer({ method: "POST", path: "*/option_values.json", status: 422, body: { title: ["too short"] } });
  await button(page, "Create").click();
  await expect(page.getByRole("dialog").getByText("too short")).toBeVisible();
  await expect(text).toHaveValue("Left");
  await button(page, "Create").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  // One box named "Grip": pressing Create again after the refused value didn't make the name a
  // second time.
  await expect(page.getByRole("checkbox", { name: "Grip" })).toHaveCount(1);

  await page.getByRole("checkbox", { name: "Grip" }).click();
  // The ticked option hasn't been saved, so leaving has to be confirmed.
  await button(page, "Back").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Stay" }).click();
  await button(page, "Save").click();
  await expect(page.getByText("Prices and remains")).toBeVisible();
});

test("an option is renamed back after a change whose answer was lost", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Options").click();
  await page.getByRole("checkbox", { name: "Colour" }).click();
  await button(page, "Edit, Colour").click();
  await expect(heading(page, "Option setting")).toBeVisible();
  await button(page, "Edit, Colour").last().click();
  const sheet = page.getByRole("dialog");
  await sheet.getByRole("textbox").fill("Shade");
  // The store carries out the new name, but the app sees a connection error and goes on showing
  // "Colour".
  await services.answer({ method: "PUT", path: "*/option_names/1.json", lost: true });
  await sheet.getByRole("button", { name: "Save" }).click();
  await expect(page.getByText("Internet connection error")).toBeVisible();
  await sheet.getByRole("button", { name: "Cancel" }).click();
  await expect(sheet).toHaveCount(0);

  await button(page, "Edit, Colour").last().click();
  // Nothing is typed here, so the title equals the one that the app knows. It must be sent
  // nevertheless, because the store may hold "Shade" by now.
  await sheet.getByRole("button", { name: "Save" }).click();
  await expect(sheet).toHaveCount(0);
  expect(await lastSent("PUT")).toEqual({ title: "Colour" });
});

test("options chosen on a slow connection are added to those that a colleague has added meanwhile", async ({
  page,
}) => {
  await openProduct(page, 1);
  // The colleague's change adds the option Size to the product and gives each of the two variants
  // a value for it.
  const variants = { 1: { option_value_ids: [1, 5] }, 2: { option_value_ids: [2, 6] } };
  await services.change({ stores: { mugs: { products: { 1: { option_name_ids: [1, 2] } }, variants } } });
  // While the fresh product is awaited, the screen shows no boxes at all. Ticking on the basis of
  // the old options would drop the colleague's Size when saving.
  await services.answer({ method: "GET", path: "/admin/products/1.json", held: true });
  await button(page, "Options").click();
  await expect(heading(page, "Options")).toBeVisible();
  await expect(page.getByRole("checkbox")).toHaveCount(0);
  await services.release();
  await expect(page.getByRole("checkbox", { name: "Size" })).toBeChecked();
  await page.getByRole("checkbox", { name: "Material" }).click();
  await button(page, "Save").click();
  await expect(page.getByText("Prices and remains")).toBeVisible();
  // The two existing options come first, with their ids and the values that variant 2 was given
  // above, and the newly ticked one follows with a value of its own.
  expect(await lastSent("PUT")).toEqual({
    options: {
      new_1: { title: "Colour", value: "Sky blue", option_name_id: 1 },
      new_2: { title: "Size", value: "Medium", option_name_id: 2 },
      new_3: { title: "Material", value: "Porcelain" },
    },
  });
  // The requests so far are forgotten, so that the last check can tell that saving without a
  // change sends no PUT.
  await services.forgetRequests();
  await button(page, "Options").click();
  await expect(page.getByRole("checkbox", { name: "Material" })).toBeChecked();
  await button(page, "Save").click();
  await expect(page.getByText("Prices and remains")).toBeVisible();
  expect(await lastSent("PUT")).toBeUndefined();
});

test("a variant's picture and colour are saved with the size that a colleague has just given it", async ({ page }) => {
  await openProduct(page, 1);
  await page.getByRole("button", { name: /Item ID: 1-1/ }).click();
  await button(page, "Add, Photo").click();
  // Strict matching demands a single unticked box, so this adds the one picture that the variant
  // doesn't have yet.
  await page.getByRole("dialog").getByRole("checkbox", { checked: false }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await button(page, "Colour, White").click();
  await page.getByText("Sky blue", { exact: true }).last().click();
  // While the variant's form is open, the colleague gives it a size and takes away its pictures.
  const variants = { 1: { option_value_ids: [1, 5], image_ids: [] } };
  await services.change({ stores: { mugs: { products: { 1: { option_name_ids: [1, 2] } }, variants } } });
  await button(page, "Save").click();
  await expect(page.getByText("Prices and remains")).toBeVisible();
  // The user's choices are applied to the current state: just the added picture 2 is sent, without
  // the one that was removed meanwhile, and the size "Small" goes along with the new colour.
  expect(await lastSent("PUT")).toEqual({
    image_ids: [2],
    options: { 1: { option_name_id: 1, value: "Sky blue" }, 2: { option_name_id: 2, value: "Small" } },
  });
});

test("chosen properties are saved together with what a colleague has changed meanwhile", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Properties").click();
  // Ticking a property loads its values, and holding that answer leaves Style without one for the
  // moment.
  await services.answer({ path: "*/characteristics.json", held: true });
  await page.getByRole("checkbox", { name: "Style" }).click();
  // Too early: the first value isn't loaded yet.
  await button(page, "Save").click();
  await services.release();
  // Once loaded, the first value, "Plain", is taken by itself. That this screen is still here
  // shows that the early Save didn't go through.
  await button(page, "Style Plain").click();
  await expect(heading(page, "Style")).toBeVisible();
  await services.change({ stores: { mugs: { products: { 1: { characteristic_ids: [2, 4, 8, 13] } } } } });
  // The product is asked for again when saving, and the answer is held so that the chosen value
  // has to survive the wait.
  await services.answer({ method: "GET", path: "/admin/products/1.json", held: true, times: 2 });
  await page.getByText("Rustic").click();
  await button(page, "Save").click();
  await services.release();
  await expect(page.getByText("Prices and remains")).toBeVisible();
  // The body lists all properties, not just the changed one: the four that the colleague has set,
  // followed by Style with the value chosen here.
  expect(await lastSent("PUT")).toEqual({
    properties_attributes: [
      { title: "Country of origin", value: "Portugal" },
      { title: "Brand", value: "Kiln & Daughters" },
      { title: "Care", value: "Dishwasher safe" },
      { title: "Goes well with a present", value: "For a wedding" },
      { title: "Style", value: "Rustic" },
    ],
  });
});

test("categories can be saved again after only some of them were saved", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Categories").click();
  await page.getByRole("checkbox", { name: "Tea" }).click();
  // One category is added and one removed, so saving takes two requests.
  await page
    .getByRole("button", { name: /^Delete, / })
    .first()
    .click();
  // The removal goes through and the addition is refused, which leaves the work half done.
  await services.answer({ method: "POST", path: "*/group_create.json", status: 422, body: {} });
  const refused = page.waitForResponse((answer) => answer.status() === 422);
  await button(page, "Save").click();
  await refused;
  await button(page, "Save").click();
  await expect(page.getByText("Prices and remains")).toBeVisible();
  const changes = (await services.requests()).filter(({ path }) => /collects/.test(path));
  // The second Save repeats just what had failed. A second DELETE would be for something already
  // removed.
  expect(changes.map(({ method }) => method)).toEqual(["DELETE", "POST", "POST"]);
});

test("categories that were ticked stay while those of another product are open", async ({ page }) => {
  await openProduct(page, 1);
  await button(page, "Categories").click();
  const tea = page.getByRole("checkbox", { name: "Tea" });
  await tea.click();
  // The first product's categories stay open in their tab, with Tea ticked but not saved, while
  // the same screen is opened for another product in the Orders tab.
  await page.getByRole("tab", { name: "Orders" }).first().click();
  await page.getByRole("button", { name: "№12994" }).click();
  await page.getByRole("button", { name: /^Coffee pot/ }).click();
  await button(page, "Go to product").click();
  await button(page, "Categories").click();
  // The other product's screen starts from its own categories and doesn't show the tick made for
  // the first one.
  await expect(tea).not.toBeChecked();
  await button(page, "Back").last().click();
  await page.getByRole("tab", { name: "Products" }).first().click();
  await expect(tea).toBeChecked();
});
