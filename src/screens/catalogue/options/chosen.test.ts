import { attributesOf, optionsMap } from "./chosenForStore";
import { withoutValue } from "./useChosen";

const red = { id: 1, title: "Red", owner: 12 };
const large = { id: 5, title: "XL", owner: 15 };
const options = [
  { id: 12, title: "Color" },
  { id: 15, title: "Size" },
];

test("an option is sent with its id only if its value is that of the last variant", () => {
  expect(optionsMap({ entities: options, values: [red, large] }, [red])).toEqual({
    new_12: { title: "Color", value: "Red", option_name_id: 12 },
    new_15: { title: "Size", value: "XL" },
  });
});

test("a property can have several values, and is removed with its last one", () => {
  const blue = { ...red, id: 2, title: "Blue" };
  const both = { entities: options, values: [red, blue] };
  expect(attributesOf(both)).toEqual([
    { title: "Color", value: "Red" },
    { title: "Color", value: "Blue" },
  ]);
  const one = withoutValue(both, red);
  expect(one.entities).toHaveLength(2);
  expect(withoutValue(one, blue)).toEqual({ entities: [options[1]], values: [] });
  expect(withoutValue(one, blue, red)).toEqual({ entities: options, values: [red] });
});
