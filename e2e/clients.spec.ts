import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test } from "./app";

declare const phone: typeof playedPhone;

const row = (page: Page, name: string) => page.getByRole("button", { name });
const title = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });
/** The bodies of the requests whose path ends with `end`. */
const sent = async (method: string, end: string) =>
  (await services.requests()).filter((one) => one.method === method && one.path.endsWith(end)).map(({ body }) => body);

async function openClients(page: Page) {
  await enterStore(page);
  await page.getByRole("tab", { name: "Clients" }).click();
  await expect(row(page, "Reed Priya")).toBeVisible();
}

async function openClient(page: Page, text: string, name: string) {
  await page.getByRole("searchbox").fill(text);
  await row(page, name).click();
  await expect(title(page, name)).toBeVisible();
}

test("a client is found by phone, keeps what was typed when their e-mail is refused, and is called", async ({
  page,
}) => {
  await openClients(page);
  await openClient(page, "9029188269", "Reed Priya");
  await button(page, "Edit").click();
  await page.getByRole("textbox", { name: "E-mail" }).fill("nobody");
  await page.getByLabel("Surname").fill("Reed-Young");
  await expect(title(page, "Priya Reed-Young")).toBeVisible();
  await services.forgetRequests();
  await button(page, "Save").click();
  await expect(page.getByText("is not an e-mail").first()).toBeVisible();
  await expect(page.getByLabel("Surname")).toHaveValue("Reed-Young");
  await page.getByRole("textbox", { name: "E-mail" }).fill("priya@post.example");
  await button(page, "Save").click();

  await expect(title(page, "Reed-Young Priya")).toBeVisible();
  await expect(row(page, "E-mail, priya@post.example")).toBeVisible();
  // Only the changed fields are sent: a colleague may have changed the others.
  const changes = { surname: "Reed-Young", email: "priya@post.example" };
  expect(await sent("PUT", "/clients/3000.json")).toEqual([{ ...changes, email: "nobody" }, changes]);

  // Last, because the test browser stops responding once it has opened a "tel:" link.
  await row(page, "Phone, +7 (902) 918-82-69").click();
  expect(await page.evaluate(() => phone.log.at(-1)?.args)).toEqual(["tel:+79029188269"]);
});

test("closing a card while a change is being saved leads one screen back, whichever answer is pressed", async ({
  page,
}) => {
  await openClients(page);
  await openClient(page, "9029188269", "Reed Priya");
  for (const answer of ["Leave", "Stay"]) {
    await button(page, "Edit").click();
    await page.getByLabel("Surname").fill(answer);
    await services.answer({ method: "PUT", held: true });
    await button(page, "Save").click();
    await button(page, "Close").click();
    await services.release();
    await expect(page.getByText("Changed successfully")).toBeVisible();
    await button(page, answer).click();
    await expect(title(page, `${answer} Priya`)).toBeVisible();
  }
});

test("a client that a colleague deletes during editing can only be left", async ({ page }) => {
  await openClients(page);
  await openClient(page, "9029188269", "Reed Priya");
  await button(page, "Edit").click();
  await page.getByLabel("Surname").fill("Reed-Young");
  await services.change({ stores: { mugs: { clients: { 3000: null } } } });
  await button(page, "Save").click();
  await expect(page.getByText("Not there any more").last()).toBeVisible();
  await expect(button(page, "Save")).toHaveCount(0);
  await button(page, "Back").first().click();
  await expect(title(page, "Client")).toBeVisible();
});

test("a firm is made once, although the answer is lost, and can be corrected", async ({ page }) => {
  await openClients(page);
  await button(page, "Create client").click();
  await button(page, "Save").click();
  await expect(page.getByText("Required field")).toHaveCount(2);
  await page.getByLabel("Client type").click();
  await page.getByRole("radio", { name: "Juridical" }).click();
  await page.getByLabel("Company").fill("Tea and Sons");
  await page.getByLabel("Phone").fill("89021112233");
  await page.getByLabel("Number of the contract").fill("2026/77");
  await services.answer({ method: "POST", path: "/admin/clients.json", lost: true });
  await button(page, "Save").click();
  await expect(row(page, "Tea and Sons")).toHaveCount(1);
  expect(await sent("POST", "/clients.json")).toHaveLength(1);

  await page.getByText("Tea and Sons").click();
  await button(page, "Edit").click();
  await expect(page.getByLabel("Number of the contract")).toHaveValue("2026/77");
});

test("a firm made from within a new order becomes its client, and can be corrected there", async ({ page }) => {
  await enterStore(page);
  await button(page, "New order").click();
  await button(page, "Select, Client").click();
  await button(page, "Create client").click();
  await page.getByLabel("Client type").click();
  await page.getByRole("radio", { name: "Juridical" }).click();
  await page.getByLabel("Company").fill("Tea and Sons");
  await page.getByRole("textbox", { name: "Phone" }).fill("+79021112233");
  await button(page, "Save").click();
  await expect(title(page, "New order")).toBeVisible();
  await expect(page.getByRole("searchbox")).toHaveCount(0);

  await page.getByText("Tea and Sons").click();
  await expect(title(page, "Tea and Sons")).toBeVisible();
  await services.forgetRequests();
  await page.getByRole("textbox", { name: "Phone" }).fill("+79021112244");
  await button(page, "Save").click();
  await expect(title(page, "New order")).toBeVisible();
  await expect(page.getByText("+7 (902) 111-22-44").first()).toBeVisible();
  expect(await sent("PUT", "/clients/3001.json")).toEqual([{ phone: "+79021112244" }]);
});

test("tags are made, pinned, renamed and taken off", async ({ page }) => {
  await openClients(page);
  await openClient(page, "9029188269", "Reed Priya");
  const sheet = page.getByRole("dialog");
  const tag = (text: string) => page.getByRole("button", { name: text });
  const choose = async (text: string, command: string) => {
    await tag(text).click();
    await sheet.getByText(command, { exact: true }).click();
  };

  await button(page, "Add tag").click();
  await sheet.getByRole("textbox").fill(" Gold ");
  await sheet.getByRole("button", { name: "Create" }).click();
  // A failed save keeps the sheet open with the new tag.
  await services.answer({ method: "POST", path: "/admin/client_tags/*/add.json", status: 500, body: {} });
  await button(page, "Ready").click();
  await expect(page.getByText("Not completed")).toBeVisible();
  await button(page, "Ready").click();
  await expect(tag("Gold")).toBeVisible();

  await choose("Gold", "Attach");
  await expect(page.getByRole("button", { name: /Gold|Call before/ }).first()).toContainText("Gold");
  await choose("Gold", "Change");
  await sheet.getByLabel("Tag name").fill("vip");
  await button(page, "Ready").click();
  await expect(page.getByText("This tag already exists")).toBeVisible();
  await sheet.getByLabel("Tag name").fill("Golden");
  await button(page, "Ready").click();
  await expect(tag("Golden")).toBeVisible();
  await choose("Golden", "Delete tag");
  await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
  await expect(tag("Golden")).toHaveCount(0);
  expect(await sent("POST", "/client_tags.json")).toHaveLength(1);
});

test("a tag that is taken off while another change is being saved goes, too", async ({ page }) => {
  await openClients(page);
  await openClient(page, "9029188269", "Reed Priya");
  const tag = page.getByRole("button", { name: "Call before delivery" });
  const choose = async (command: RegExp) => {
    await tag.click();
    await page.getByRole("dialog").getByText(command).click();
  };
  await services.answer({ method: "PUT", path: "/admin/client_tags/*", held: true });
  await choose(/^(Attach|Unpin)$/);
  await choose(/^Delete tag$/);
  await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
  await services.release();
  await expect.poll(() => sent("DELETE", "/remove.json")).toHaveLength(1);
  await expect(tag).toHaveCount(0);
});

test("a client opened from another client's card shows none of their data", async ({ page }) => {
  await openClients(page);
  await openClient(page, "9029188269", "Reed Priya");
  await expect(row(page, "№10430")).toBeVisible();
  await services.answer({ path: "/admin/client_tags.json", held: true });
  await services.answer({ path: "/admin/mobile/orders.json", held: true });
  await page.evaluate(() => {
    const path = JSON.stringify({ stack: "OrdersStack", screen: "ClientPreview", params: { clientId: 2998 } });
    phone.push({ id: "a", data: { path } }, "opened");
  });
  await expect(title(page, "Ким Женя")).toBeVisible();
  await expect(row(page, "Call before delivery")).toHaveCount(0);
  await expect(row(page, "№10430")).toHaveCount(0);
  const info = page.getByRole("heading", { name: "Info" }).last();
  const place = await info.boundingBox();
  await services.release();
  await expect(row(page, "Regular")).toBeVisible();
  expect(await info.boundingBox()).toEqual(place);
  await button(page, "Back").last().click();
  await expect(title(page, "Reed Priya")).toBeVisible();
  await expect(row(page, "Call before delivery")).toBeVisible();
  await expect(row(page, "№10430")).toBeVisible();
});
