import { strings } from "@/texts/strings";
import { isSameClient, newClient } from "./clientForm";

const unanswered = { field_id: 8, value: null };

test("a new client is sent without empty fields and without the placeholder for the address", () => {
  const client = { name: "Zoe", fields_values: [unanswered, { field_id: 9, value: "Blue" }] };
  const address = { full_locality_name: "Tula", address_for_gis: strings.addressEntered, fields_values: [unanswered] };
  expect(newClient({ ...client, default_address: address })).toEqual({
    name: "Zoe",
    fields_values_attributes: [{ field_id: 9, value: "Blue" }],
    default_address_attributes: { full_locality_name: "Tula", fields_values_attributes: [] },
  });
  expect(
    newClient({ name: "Zoe", fields_values: [unanswered], default_address: { fields_values: [unanswered] } }),
  ).toEqual({ name: "Zoe" });
});

test.each([
  [{ name: " zoe", phone: "89021234567", email: "" }, true],
  [{ name: "Zoe", phone: "+7 (902) 123-45-67", surname: "Kim" }, false],
  [{ name: "Zoe", phone: "+79021234568" }, false],
])("%j has the same name and contacts as the existing client: %p", (sent, expected) => {
  expect(isSameClient({ id: 1, name: "Zoe", surname: null, phone: "+79021234567", email: null }, sent)).toBe(expected);
});
