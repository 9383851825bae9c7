import type { Field } from "@/core/dictionaries";
import { useClientAdditionalAddressFields, useClientAdditionalFields } from "./clientFields";

/** Each text is "destiny system_name position": "6 phone 3". "-" stands for no name, "!" marks an inactive field. */
const settings = (...texts: string[]) =>
  texts.map((text, index) => {
    const [destiny, name = "", position] = text.replace("!", "").split(" ");
    return {
      id: index + 1,
      destiny: Number(destiny),
      system_name: name === "-" ? "" : name,
      position: Number(position),
      active: !text.startsWith("!"),
    } as Field;
  });

test.each([
  ["Client::Individual", ["2 surname 2", "2 name 1", "5 inn 0"], [2, 1]],
  ["Client::Individual", ["2 name 1", "6 phone 9", "6 email 8", "!6 inn 0"], [3, 2, 1]],
  ["Client::Individual", ["6 contact_name 1", "2 name 2", "2 - 4", "2 - 3"], [1, 4, 3]],
  ["Client::Juridical", ["6 contact_name 1", "5 name 2", "5 contact_name 3"], [1, 2]],
  [undefined, ["5 inn 1", "2 name 1", "1 zip 1", "3 - 1"], [1]],
])("a client of type %p in a store with the fields %j has the fields %j", (type, texts, ids) => {
  expect(useClientAdditionalFields(settings(...texts), type).map(({ id }) => id)).toEqual(ids);
});

test("an inactive field of an address is shown while it has a value", () => {
  const fields = settings("1 - 9", "!1 - 1", "!1 - 2", "1 zip 1", "2 - 1");
  const address = { fields_values: [{ field_id: 2, value: "24#" }] };
  expect(useClientAdditionalAddressFields(fields, address).map(({ id }) => id)).toEqual([1, 2]);
});
