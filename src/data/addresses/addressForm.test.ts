import type { Field } from "@/core/dictionaries";
import { ADDRESS_DESTINY, ORDER_DESTINY } from "../fields";
import { type AddressInput, getAddressInputs, getAddressValues, isElsewhere } from "./addressForm";
import { INLINE_ADDRESS, SEPARATED_ADDRESS } from "./addressLayouts";

/** An asterisk marks a required field: "street*". */
const settings = (names: string, destiny = ADDRESS_DESTINY) =>
  names.split(" ").map((name) => ({
    system_name: name.replace("*", ""),
    obligatory: name.endsWith("*"),
    active: true,
    destiny,
  })) as Field[];

test.each([
  ["country full_locality_name address* zip", INLINE_ADDRESS, "country* full_locality_name* zip address*"],
  ["street* house", SEPARATED_ADDRESS, "street* house flat"],
  ["address*", SEPARATED_ADDRESS, "street house flat"],
  ["street*", INLINE_ADDRESS, "address"],
  ["house flat zip*", SEPARATED_ADDRESS, "zip*"],
])("a store that asks for %p in layout %i gets the inputs %p", (names, layout, inputs) => {
  const shown = Object.entries(getAddressInputs(settings(names), layout));
  expect(shown.map(([name, { required }]) => (required ? `${name}*` : name)).join(" ")).toBe(inputs);
});

test("disabled fields and those of other records give no inputs", () => {
  const off = settings("country zip*").map((field) => ({ ...field, active: false }));
  expect(getAddressInputs([...off, ...settings("address street", ORDER_DESTINY)], INLINE_ADDRESS)).toEqual({});
});

test.each([
  [{ country: "KZ", location: { country: "BY" } }, "KZ"],
  [{ country: "", location: { country: "BY" } }, "BY"],
  [{}, "RU"],
])("the address %j starts with the country %s", (address, country) => {
  const values = getAddressValues(address, [{ id: 1, code: "RU", title: "Russia" }]);
  const others: AddressInput[] = ["full_locality_name", "address", "street", "house", "flat", "zip"];
  expect(values).toEqual({ ...Object.fromEntries(others.map((name) => [name, ""])), country, kladr_json: null });
});

test.each([
  [{ country: "RU", full_locality_name: "Tula" }, { country: "KZ" }, true],
  [{ country: "RU", full_locality_name: "Tula" }, { full_locality_name: "Kazan" }, true],
  [{ country: "RU", full_locality_name: "Tula" }, { country: "RU", full_locality_name: "Tula", street: "Mira" }, false],
  // The form fills in a missing country.
  [{ full_locality_name: "Tula" }, { country: "RU", full_locality_name: "Tula" }, false],
])("from %j, %j leads elsewhere: %j", (before, change, isOther) => {
  expect(isElsewhere(before, change)).toBe(isOther);
});
