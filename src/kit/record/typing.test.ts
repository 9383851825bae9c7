import { changesOf, layOver } from "./typing";

const stored = {
  comment: "Ring twice" as string | null,
  address: { name: "Anna", phone: "+7999" },
  fields_values: [
    { id: 51, field_id: 5, value: "red" },
    { id: 52, field_id: 6, value: "large" },
  ] as { id?: number; field_id: number; value?: string }[],
  tags: [1, 2],
};
type Values = Partial<typeof stored>;

test.each<[string, Values, Values, unknown]>([
  ["nothing", stored, stored, undefined],
  [
    "one field of a group",
    { ...stored, address: { name: "Olga", phone: "+7999" } },
    stored,
    { address: { name: "Olga" } },
  ],
  ["an emptied text", { comment: "" }, stored, { comment: "" }],
  ["a field that has shown nothing as an empty text", { comment: "" }, { comment: null }, undefined],
  ["a list as a whole", { tags: [2] }, stored, { tags: [2] }],
  [
    "one of the store's own fields, with its record",
    {
      fields_values: [
        { id: 51, field_id: 5, value: "red" },
        { id: 52, field_id: 6, value: "small" },
      ],
    },
    stored,
    { fields_values: [{ id: 52, field_id: 6, value: "small" }] },
  ],
  [
    "places for own fields without a value",
    { fields_values: [...stored.fields_values, { field_id: 7 }] },
    stored,
    undefined,
  ],
])("what was typed: %s", (_, values, record, changes) => {
  expect(changesOf(values, record)).toEqual(changes);
});

test("typing lies over a record that others change, and over nothing else", () => {
  const typed = {
    ...stored,
    comment: "",
    address: { name: "Olga", phone: "+7999" },
    fields_values: [
      { id: 51, field_id: 5, value: "blue" },
      { id: 52, field_id: 6, value: "large" },
      { field_id: 8, value: "new" },
    ],
  };
  const newer = {
    comment: "Ring once",
    address: { name: "Anna", phone: "+7000" },
    // A server keeps them in no order.
    fields_values: [
      { id: 52, field_id: 6, value: "small" },
      { id: 51, field_id: 5, value: "green" },
    ],
    tags: [3],
  };
  expect(layOver(newer, typed, stored)).toEqual({
    comment: "",
    address: { name: "Olga", phone: "+7000" },
    fields_values: [
      { id: 52, field_id: 6, value: "small" },
      { id: 51, field_id: 5, value: "blue" },
      { field_id: 8, value: "new" },
    ],
    tags: [3],
  });
});

test.each([
  ["an added one joins those that others added", [1, 2, 3], [1, 2, 9], [1, 2], [1, 2, 9, 3]],
  ["a removed one goes, and those that others removed don't return", [1, 3], [2, 4], [1, 2, 4], [3]],
  ["another order stays", [1, 2, 3], [2, 1], [1, 2], [2, 1, 3]],
])("a list that is sent whole: %s", (_, present, chosen, before, sent) => {
  expect(layOver({ ids: present }, { ids: chosen }, { ids: before })).toEqual({ ids: sent });
});
