import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import type { RequestFailure } from "@/core/requests/requests";
import { strings } from "@/texts/strings";
import { RecordForm } from "./RecordForm";
import { RfStyledCheckBox, RfStyledDatePicker, RfStyledInput, RfStyledPicker } from "./rfInputsIndex";
import { useRecordForm } from "./useRecordForm";

const first = { comment: "Ring twice", phone: "+7999", day: "2024-03-05", unit: "kg", isGift: false };

let sent: Partial<typeof first>[];
let failure: RequestFailure | undefined;

function Card({ editMode = false }) {
  const [record, setRecord] = useState(first);
  const form = useRecordForm(record, {
    toast: null,
    send: async (changes) => {
      sent.push(changes);
      if (failure) throw failure;
      setRecord((now) => ({ ...now, ...changes }));
    },
  });
  const card = { editMode, fastEditable: !editMode };
  return (
    <RecordForm form={form}>
      <RfStyledInput {...card} name="comment" label="Comment" multiline />
      <RfStyledInput {...card} name="phone" label="Phone" />
      <RfStyledDatePicker {...card} name="day" label="Day" onChange={(day) => form.saveNow({ day })} />
      <RfStyledPicker {...card} name="unit" label="Unit" options={[{ id: "pce", title: "Pieces" }]} />
      <RfStyledCheckBox {...card} name="isGift" label="Gift" onChange={(isGift) => form.saveNow({ isGift })} />
    </RecordForm>
  );
}

const pressTwice = (label: RegExp) => {
  fireEvent.press(screen.getByLabelText(label));
  fireEvent.press(screen.getByLabelText(label));
};
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const isOpen = (label: string) => screen.queryByLabelText(label)?.props.onChangeText !== undefined;

beforeEach(() => {
  sent = [];
  failure = undefined;
});

test("a double press opens a field, and only Cancel drops what is typed there", async () => {
  render(<Card />);
  expect(screen.queryByText(strings.buttons.save)).toBeNull();
  pressTwice(/^Comment, Ring twice/);
  fireEvent.changeText(screen.getByLabelText("Comment"), "Ring once");
  fireEvent(screen.getByLabelText("Comment"), "blur");
  pressTwice(/^Phone/);
  fireEvent.changeText(screen.getByLabelText("Phone"), "+7");

  failure = { response: { status: 422, data: { phone: ["is too short"] } } };
  await press(strings.buttons.save);
  expect(sent).toEqual([{ comment: "Ring once", phone: "+7" }]);
  expect(screen.getByText("is too short")).toBeTruthy();
  expect([isOpen("Comment"), isOpen("Phone")]).toEqual([true, true]);

  await press(strings.buttons.cancel);
  expect(screen.getByText("Ring twice")).toBeTruthy();
  expect(screen.getByText("+7999")).toBeTruthy();
  expect(screen.queryByText("is too short")).toBeNull();
  expect(screen.queryByText(strings.buttons.cancel)).toBeNull();
});

test("saving closes a field, and sends nothing if it hasn't changed", async () => {
  render(<Card />);
  pressTwice(/^Comment/);
  await press(strings.buttons.save);
  expect([isOpen("Comment"), sent]).toEqual([false, []]);

  pressTwice(/^Comment/);
  fireEvent.changeText(screen.getByLabelText("Comment"), "");
  await press(strings.buttons.save);
  expect([isOpen("Comment"), sent]).toEqual([false, [{ comment: "" }]]);
});

test("the Enter key saves a single line, but not a text of several lines", async () => {
  render(<Card />);
  pressTwice(/^Phone/);
  fireEvent.changeText(screen.getByLabelText("Phone"), "+7");
  await act(async () => fireEvent(screen.getByLabelText("Phone"), "submitEditing"));
  expect([isOpen("Phone"), sent]).toEqual([false, [{ phone: "+7" }]]);

  pressTwice(/^Comment/);
  fireEvent.changeText(screen.getByLabelText("Comment"), "Ring once");
  await act(async () => fireEvent(screen.getByLabelText("Comment"), "submitEditing"));
  expect([isOpen("Comment"), sent.length]).toEqual([true, 1]);
});

test("a tick is saved at once, and is taken back if the server refuses it", async () => {
  render(<Card />);
  const box = () => screen.getByRole("checkbox", { name: "Gift" });
  await act(async () => fireEvent.press(box()));
  expect([box().props.accessibilityState.checked, sent]).toEqual([true, [{ isGift: true }]]);
  failure = { response: { status: 403 } };
  await act(async () => fireEvent.press(box()));
  expect([box().props.accessibilityState.checked, sent.length]).toEqual([true, 2]);
});

test("a stored date is formatted, and an unknown option is shown by its value", () => {
  render(<Card />);
  expect(screen.getByText("05.03.2024")).toBeTruthy();
  expect(screen.getByText("kg")).toBeTruthy();
});
