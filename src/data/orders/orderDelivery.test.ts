import { TextDecoder } from "node:util";
import { services } from "../../../demo/services";
import { sentRequests } from "../../../demo/steering/requestLog";
import { openDemoStore } from "../../../scripts/demoStore";
import { getSuggestionFromKladr } from "../addresses/addressSuggestions";
import { getOrdersLabels } from "../supplies/supplies";
import { getDeliveryMethods, getExternalPrice, getPickUpSources } from "./orderDelivery";
import { getOrderDocumentPdf, getOrderDocuments, getOrderForPrintUrl } from "./orderDocuments";
import { buildOrder } from "./orders";

test("a new order gets prices from delivery services without sending them the token, which the address service needs", async () => {
  const { dispatch } = openDemoStore({});
  const [place] = await dispatch(getSuggestionFromKladr({ q: "Каз" }));
  const shipping_address = { country: "RU", full_locality_name: place?.result, zip: place?.zip, kladr_json: place };
  const order = await dispatch(buildOrder({ data: { shipping_address_attributes: shipping_address } }));
  const offers = await dispatch(getDeliveryMethods({ ...order, shipping_address_attributes: shipping_address }));
  const offer = offers.find(({ external_url, api_version }) => external_url && api_version === "v2");

  const { order_lines, items_price } = order;
  const question = { order_lines, items_price, shipping_address, total_weight: 1, account_id: 1 };
  const options = await dispatch(getExternalPrice({ url: offer?.external_url ?? "", data: { order: question } }));
  expect(options).toHaveLength(3);
  const tokenAt = (host: string) => sentRequests().findLast((one) => one.host === host)?.headers.authorization;
  expect(tokenAt("outside.localhost")).toBeUndefined();
  expect(tokenAt("addresses.localhost")).toMatch(/^Bearer /);

  const asked = { shipping_address_attributes: shipping_address, order_lines_attributes: [], delivery_variant_id: 2 };
  const points = await dispatch(getPickUpSources(asked));
  expect(points.filter((point) => "title_translations" in point)).toHaveLength(2);
  expect(points.some((point) => "tariffs" in point)).toBe(true);
});

// Fonts are read with Node's TextDecoder: Expo's replacement knows only UTF-8.
beforeAll(() => Object.assign(globalThis, { TextDecoder }));

test("documents are PDF files", async () => {
  const { dispatch } = openDemoStore({});
  const [invoice] = await dispatch(getOrderDocuments(1));
  expect(invoice).toMatchObject({ url: expect.stringMatching(/^\/admin\//), params: ["without_stamps"] });
  const url = invoice?.url.replace("/admin/", "") ?? "";
  const files = [
    await dispatch(getOrderForPrintUrl(1)),
    await dispatch(getOrderDocumentPdf({ url })),
    await dispatch(getOrderDocumentPdf({ url, withoutStamps: true })),
    await dispatch(getOrdersLabels({ supply_id: 1, order_ids: [] })),
  ];
  for (const file of files) {
    const answer = await services.fetch(new Request(file.url ?? ""));
    expect((await answer.text()).slice(0, 5)).toBe("%PDF-");
  }
});
