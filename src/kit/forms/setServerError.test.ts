import { setServerError } from "./setServerError";

const values = {
  fields_values: [{ field_id: 3 }, { field_id: 7 }, { field_id: 12 }],
  default_address: { fields_values: [{ field_id: 12 }] },
};

function errorsFor(data: unknown, formValues: Parameters<typeof setServerError>[0] = values) {
  const errors: Record<string, string | undefined> = {};
  setServerError(
    formValues,
    (path, { type, message }) => {
      expect(type).toBe("custom");
      errors[path] = message;
    },
    data === undefined ? {} : { response: { status: 422, data } },
  );
  return errors;
}

test.each<[string, unknown, Record<string, string | undefined>]>([
  [
    "the first of several messages",
    { name: ["is short", "is taken"], "default_address.city": "is unknown" },
    { name: "is short", "default_address.city": "is unknown" },
  ],
  ["a message inside nested lists", { field_7: [[["is wrong"]]] }, { "fields_values.1.value": "is wrong" }],
  [
    "a field of both lists",
    { field_12: ["is wrong"] },
    { "fields_values.2.value": "is wrong", "default_address.fields_values.0.value": "is wrong" },
  ],
  ["a field that the form lacks", { field_99: ["is wrong"] }, {}],
  ["a key that only looks like a field", { "field_12.value": "is wrong" }, { "field_12.value": "is wrong" }],
  ["no message", { phone: [] }, { phone: undefined }],
  ["an HTML page from a server that is down", "<html>502</html>", {}],
  ["no answer", undefined, {}],
])("%s", (_, data, errors) => {
  expect(errorsFor(data)).toEqual(errors);
});

test("a form without the store's own fields", () => {
  expect(errorsFor({ field_12: ["is wrong"], name: "is short" }, {})).toEqual({ name: "is short" });
});
