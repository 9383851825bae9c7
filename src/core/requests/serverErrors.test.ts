import { formatOrderErrors, formatProductErrors, formatVariantErrors } from "./formErrors";
import { buildTitle, parseHtml } from "./serverErrors";

test.each([
  [undefined, "An error occurred"],
  ["Too late", "An error occurred: Too late"],
  [["A", "A", "B"], "Errors occurred: A, B"],
  [[["A", "B"]], "An error occurred: A,B"],
  [{ errors: { phone: ["is wrong"] } }, "An error occurred: is wrong"],
  [{ errors: "No such coupon" }, "An error occurred: No such coupon"],
  [{ name: ["is empty"], price: ["is empty"], code: 5 }, "An error occurred: is empty"],
  [{ name: null }, "Something was entered incorrectly"],
  [{}, "An error occurred: "],
])("the body %j gives: %s", (body, title) => expect(buildTitle(body)).toBe(title));

test("an HTML page is shown without its tags and links", () => {
  const page = '<h1>Bad gateway</h1>\n<p>Back &amp; forth, <a href="/x">see here</a>or not</p>';
  expect(parseHtml(page)).toBe("Bad gateway Back & forth, or not");
});

test("errors of refused saves are assigned to their fields", () => {
  expect(
    formatOrderErrors({
      "shipping_address.phone": ["is short<br>Example: +7"],
      email: ["is taken"],
      phone: ["is empty"],
      "order_lines.quantity": ["one", "two"],
      field_12: ["must be filled"],
      unknown: ["dropped"],
    }),
  ).toEqual({
    "shipping_address.phone": "is short",
    client: expect.any(String),
    clientErrors: { email: "is taken", phone: "is empty" },
    quantity: "one\ntwo",
    12: "must be filled",
  });
  expect(formatProductErrors({ "variants.price": ["is no number", "other"], sku: ["dropped"] })).toEqual({
    price: "is no number",
  });
  expect(formatVariantErrors({ "variants.price": ["a", "b"], title: "c" })).toEqual({ price: "a,b", title: "c" });
});
