import { buildMetaInfo } from "./buildMetaInfo";

test("a product's row shows the price range and the total stock of its variants", () => {
  const variant = { price: "1500.00", quantity: 2, sku: "A-1" };
  expect(buildMetaInfo([variant])).toEqual({ price: 1500, quantity: 2, itemId: "A-1" });
  expect(buildMetaInfo([variant, { price: "250.50", quantity: null, sku: "A-2" }])).toEqual({
    price: "250.5 - 1500",
    quantity: "∞",
    itemId: undefined,
  });
  expect(
    buildMetaInfo([
      { ...variant, quantity: 0 },
      { ...variant, quantity: 0 },
    ]),
  ).toMatchObject({ quantity: 0 });
  const byWeight = [1.1, 2.2].map((quantity) => ({ ...variant, quantity }));
  expect(buildMetaInfo(byWeight).quantity).toBe(3.3);
  // The server may write a stock as a text, too.
  expect(buildMetaInfo([variant, { ...variant, quantity: "2.5" }]).quantity).toBe(4.5);
  expect(buildMetaInfo([{ ...variant, price: "" }]).price).toBeUndefined();
});
