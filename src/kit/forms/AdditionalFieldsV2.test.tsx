import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { Field } from "@/core/dictionaries";
import type { FieldValue } from "@/data/fields";
import { strings } from "@/texts/strings";
import { OverlayHost } from "../overlays/OverlayHost";
import { RecordForm } from "../record/RecordForm";
import { useRecordForm } from "../record/useRecordForm";
import { AdditionalFieldsV2 } from "./AdditionalFieldsV2";

const field = (id: number, kind: string, office_title: string, more: Partial<Field> = {}): Field => ({
  id,
  type: `Field::${kind}`,
  office_title,
  active: true,
  destiny: 6,
  position: id,
  ...more,
});

const fields = [
  field(5, "TextField", "Lift"),
  field(9, "Checkbox", "Present"),
  field(3, "Select", "Size", { field_options: [{ value: "S" }, { value: "M" }] }),
  field(4, "DateField", "Birthday"),
  field(6, "TextArea", "Old note", { active: false }),
  field(7, "SystemTextField", "E-mail"),
];

interface Client {
  fields_values: Partial<FieldValue>[];
}

let form: ReturnType<typeof useRecordForm<Client, unknown>>;
const sent: Client[] = [];
let answer = Promise.resolve();

function Card({ values, editable = true, of = fields }: { values: Client; editable?: boolean; of?: Field[] }) {
  const send = (_: unknown, all: Client) => {
    sent.push(all);
    return answer;
  };
  const used = useRecordForm(values, { toast: null, send });
  keep(used);
  return (
    <RecordForm form={used}>
      <AdditionalFieldsV2
        name="fields_values"
        control={used.control}
        fields={of}
        editable={editable}
        fromClient
        setFormValue={used.setValue}
      />
    </RecordForm>
  );
}

const keep = (used: typeof form) => {
  form = used;
};

const save = () => act(async () => void (await form.save()));
const shown = () =>
  ["Lift", "Present", "Size", "Birthday", "Old note", "E-mail"].filter(
    (title) => screen.queryByLabelText(new RegExp(`^${title}`)) !== null,
  );

test("each field keeps its value in its own entry, and rendering the fields changes nothing", async () => {
  jest.useFakeTimers();
  const values = { fields_values: [{ id: 70, field_id: 5, value: "none" }] };
  render(<Card values={values} />, { wrapper: OverlayHost });
  expect(shown()).toEqual(["Lift", "Present", "Size", "Birthday"]);
  await save();
  expect(sent).toEqual([]);

  fireEvent.press(screen.getByLabelText("Present"));
  fireEvent.press(screen.getByLabelText("Present"));
  fireEvent.changeText(screen.getByLabelText("Birthday"), "12032024");
  fireEvent.press(screen.getByLabelText(/^Size/));
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByRole("radio", { name: "M" }));
  await save();
  expect(sent.at(-1)?.fields_values).toEqual([
    { id: 70, field_id: 5, value: "none" },
    { field_id: 9, value: "0" },
    { field_id: 3, value: "M" },
    { field_id: 4, value: "12.03.2024" },
    { field_id: 6, value: null },
  ]);
  jest.useRealTimers();
});

test("fields without a value stay empty when those after them are saved", async () => {
  let end = () => {};
  answer = new Promise((resolve) => {
    end = resolve;
  });
  const { rerender } = render(<Card values={{ fields_values: [{ id: 73, field_id: 3 }] }} />);
  fireEvent.changeText(screen.getByLabelText("Lift"), "none");
  fireEvent.changeText(screen.getByLabelText("Birthday"), "12032024");
  await act(async () => void form.save());
  const stored = [
    { id: 72, field_id: 4, value: "12.03.2024" },
    { id: 73, field_id: 3 },
    { id: 70, field_id: 5, value: "none" },
  ];
  rerender(<Card values={{ fields_values: stored }} />);
  await act(async () => end());
  expect(form.typed()).toBeUndefined();
  expect(screen.getByLabelText("Lift").props.value).toBe("none");
});

test("read-only, only the fields with a value are shown", () => {
  const entries = [
    { field_id: 9, value: "0" },
    { field_id: 5, value: "" },
    { field_id: 6, value: "Rings twice" },
  ];
  render(<Card values={{ fields_values: entries }} editable={false} />);
  expect(shown()).toEqual(["Present", "Old note"]);
});

test("a field that the store requires must be filled in", async () => {
  sent.length = 0;
  const of = [field(5, "TextField", "Lift", { obligatory: true })];
  render(<Card values={{ fields_values: [{ field_id: 5, value: "none" }] }} of={of} />);
  fireEvent.changeText(screen.getByLabelText("Lift *"), " ");
  await save();
  expect(sent).toEqual([]);
  screen.getByText(strings.errors.requiredField);
});

test.each([
  ["", true],
  ["29.02.1976", true],
  ["29.02.1975", false],
  ["01.05.90", false],
  // An old value of the record.
  ["12.19.90", true],
])("as a date, %p can be saved: %p", async (date, isSaved) => {
  sent.length = 0;
  const lift = { id: 69, field_id: 5, value: "none" };
  const { rerender } = render(<Card values={{ fields_values: [lift] }} />);
  rerender(<Card values={{ fields_values: [{ id: 70, field_id: 4, value: "12.19.90" }, lift] }} />);
  fireEvent.changeText(screen.getByLabelText("Lift"), "new");
  fireEvent.changeText(screen.getByLabelText("Birthday"), date);
  await save();
  expect([sent.length === 1, screen.queryByText(strings.errors.notADay) === null]).toEqual([isSaved, isSaved]);
});

test("a record that arrives at the same time as the store's fields keeps its values", () => {
  const { rerender } = render(<Card values={{ fields_values: [{ id: 69, field_id: 1, value: "another" }] }} of={[]} />);
  rerender(<Card values={{ fields_values: [{ id: 70, field_id: 5, value: "none" }] }} />);
  expect(screen.getByLabelText("Lift").props.value).toBe("none");
  expect(shown()).toEqual(["Lift", "Present", "Size", "Birthday"]);
});
