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
type Values = Partial<typeof stored & { gift: boolean | null }>;

test.each<[string, Values, Values, unknown]>([
  ["nothing", stored, stored, undefined],
  [
    "one field of a group",
    { ...stored, address: { name: "Olga", phone: "+7999" } },
    stored,
    { address: { name: "Olga" } },
  ],
  ["an emptied text", { comment: "" }, stored, { comment: "" }],
  ["an empty text where the record has null", { comment: "" }, { comment: null }, undefined],
  ["a box that isn't ticked where the record has null", { gift: false }, { gift: null }, undefined],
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
    "entries of own fields without a value",
    { fields_values: [...stored.fields_values, { field_id: 7 }] },
    stored,
    undefined,
  ],
])("changes of the form: %s", (_, values, record, changes) => {
  expect(changesOf(values, record)).toEqual(changes);
});

test("what was typed overwrites a newer record, and the rest comes from that record", () => {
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
    // The server sends them in any order.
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
      { id: 51, field_id: 5, value: "blue" },
      { id: 52, field_id: 6, value: "small" },
      { field_id: 8, value: "new" },
    ],
    tags: [3],
  });
});

test.each([
  ["an item that was added here joins those that others have added", [1, 2, 3], [1, 2, 9], [1, 2], [1, 2, 9, 3]],
  ["an item that was removed here goes, and those that others have removed stay away", [1, 3], [2, 4], [1, 2, 4], [3]],
  ["a changed order stays", [1, 2, 3], [2, 1], [1, 2], [2, 1, 3]],
])("a list that is sent whole: %s", (_, present, chosen, before, sent) => {
  expect(layOver({ ids: present }, { ids: chosen }, { ids: before })).toEqual({ ids: sent });
});
