/*
 * Tests `useRecordForm` through a small card whose record lives in component state and whose
 * requests stay open until a test settles them. Each render of the card hands the hook's current
 * result and the function that changes the record to module variables, so tests can act on the
 * form from outside the component. Typing goes through the rendered inputs. `save` starts a save
 * without waiting for its end, which leaves room to type or change the record before `answer` or
 * `refuse` is called.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import type { RequestFailure } from "@/core/requests/requests";
import { FormInput } from "../forms/FormInput";
import { RecordForm } from "./RecordForm";
import { useRecordForm } from "./useRecordForm";

const first = { title: "Mug", sku: "M1", stock: "open" };
type Product = typeof first;

/**
 * One call of `send` that is still waiting. `answer` without an argument returns what was sent, as
 * a server does that changes nothing.
 */
interface Request {
  sent: Partial<Product>;
  answer: (change?: Partial<Product>) => Promise<void>;
  refuse: (failure: RequestFailure) => Promise<void>;
}

let requests: Request[];
let form: ReturnType<typeof useRecordForm<Product, unknown>>;
let changeRecord: (change: Partial<Product>) => void;

/**
 * The record is state here, so changing it renders the hook with a new record, just as a refresh
 * would.
 */
function Card() {
  const [record, setRecord] = useState(first);
  const change = (changes: Partial<Product>) => setRecord((now) => ({ ...now, ...changes }));
  // `null` turns the toast off. Leaving it out would bring the default text, since a default
  // applies only to `undefined`.
  const used = useRecordForm(record, {
    toast: null,
    check: ({ sku }): Record<string, string> => (sku ? {} : { sku: "is missing" }),
    send: (sent) =>
      new Promise((resolve, reject) => {
        requests.push({
          sent,
          answer: (answer = sent) =>
            act(async () => {
              // The record changes before the promise resolves, so the hook meets an answer that
              // has already reached the record when the save ends.
              change(answer);
              resolve(answer);
            }),
          // The failure is a plain object. The hook throws an `Error` on instead of showing it at
          // the fields.
          refuse: (failure) => act(async () => reject(failure)),
        });
      }),
  });
  expose(used, change);
  return (
    <RecordForm form={used}>
      <FormInput name="title" control={used.control} placeholder="Title" />
      <FormInput name="sku" control={used.control} placeholder="SKU" />
      <FormInput name="stock" control={used.control} placeholder="Stock" />
    </RecordForm>
  );
}

/**
 * Runs on each render, so `form` holds the functions of the latest one, with the current
 * `openFields` and record in them.
 */
function expose(used: typeof form, change: typeof changeRecord) {
  form = used;
  changeRecord = change;
}

const field = (label: string) => screen.getByLabelText(label);
const shown = () => ["Title", "SKU", "Stock"].map((label) => field(label).props.value);
const type = (label: string, text: string) => fireEvent.changeText(field(label), text);

/**
 * The promise of `form.save()` isn't awaited, because it ends only after the request is settled.
 * Hence `isSaved` is a function: it gives `undefined` until then. While a save runs, a second call
 * sends nothing, and `request` is the running one again.
 */
async function save() {
  let isSaved: boolean | undefined;
  await act(async () => {
    form.save().then((result) => {
      isSaved = result;
    });
  });
  return { isSaved: () => isSaved, request: requests.at(-1) as Request };
}

beforeEach(() => {
  requests = [];
  render(<Card />);
});

test("a refresh updates all fields that weren't changed by typing", () => {
  type("Title", "Cup");
  act(() => changeRecord({ title: "Beaker", sku: "B1" }));
  expect(shown()).toEqual(["Cup", "B1", "open"]);
  // Dropping goes back to the refreshed title, not to the one that the form started with.
  act(() => form.drop());
  expect(shown()).toEqual(["Beaker", "B1", "open"]);
});

test("a save sends what was typed, and keeps what is typed meanwhile", async () => {
  type("Title", "Cup ");
  const { isSaved, request } = await save();
  expect(request.sent).toEqual({ title: "Cup " });
  type("SKU", "C1");
  // This save joins the running one, so the SKU typed meanwhile isn't sent yet.
  await save();
  expect(requests).toHaveLength(1);
  // The server trims the title. "Cup " was sent and not touched since, so it no longer counts as
  // typing and gives way to "Cup". The SKU does count, which makes the result false.
  await request.answer({ title: "Cup" });
  expect(isSaved()).toBe(false);
  expect(shown()).toEqual(["Cup", "C1", "open"]);

  const second = await save();
  expect(second.request.sent).toEqual({ sku: "C1" });
  await second.request.answer();
  expect(second.isSaved()).toBe(true);
});

test("an old value that is typed again during a save is kept, and others' changes don't count as typing", async () => {
  type("Title", "Cup");
  const { isSaved, request } = await save();
  // "Mug" is what the record still holds, but "Cup" is on its way. Compared with the values being
  // saved it is a change, so it must survive the answer and go out with the next save.
  type("Title", "Mug");
  act(() => changeRecord({ sku: "M2" }));
  await request.answer({ title: "Cup", sku: "M3" });
  expect(isSaved()).toBe(false);
  expect(shown()).toEqual(["Mug", "M3", "open"]);
  expect((await save()).request.sent).toEqual({ title: "Mug" });
});

test("a refused save keeps the typing, and shows each error until its field changes", async () => {
  // An empty text is a change like any other, and `check` only looks at the SKU, so this save
  // reaches the server.
  type("Title", "");
  const { isSaved, request } = await save();
  await request.refuse({ response: { status: 422, data: { title: ["can't be empty"], unknown: ["is odd"] } } });
  expect(isSaved()).toBe(false);
  expect(screen.getByText("can't be empty")).toBeTruthy();
  expect(shown()).toEqual(["", "M1", "open"]);

  await act(async () => type("Title", "Cup"));
  expect(screen.queryByText("can't be empty")).toBeNull();
  await (await save()).request.answer();
  expect(shown()).toEqual(["Cup", "M1", "open"]);
});

test("an error from before the first save also disappears with the next change", async () => {
  act(() => {
    form.setError("title", { message: "is taken" });
    form.setError("sku", { message: "is odd" });
  });
  // Typing clears the title's error through the form's subscription, while `setValue` in the next
  // step clears the SKU's itself. The pattern matches both messages.
  await act(async () => type("Title", "Cup"));
  act(() => form.setValue("sku", "C1"));
  expect(screen.queryByText(/^is/)).toBeNull();
});

test("`saveNow` saves a choice without the typing, and takes it back if the server refuses it", async () => {
  type("Title", "Cup");
  await act(async () => {
    // Two choices run side by side, each with its own request. Refusing the first must take back
    // only the stock.
    form.saveNow({ stock: "closed" });
    form.saveNow({ sku: "M2" });
  });
  expect(shown()).toEqual(["Cup", "M2", "closed"]);
  expect(requests.map(({ sent }) => sent)).toEqual([{ stock: "closed" }, { sku: "M2" }]);
  await requests[0]?.refuse({ response: { status: 403 } });
  expect(shown()).toEqual(["Cup", "M2", "open"]);
  await requests[1]?.answer();
  // The SKU stays after its choice has ended, because the answer has put it into the record.
  expect(shown()).toEqual(["Cup", "M2", "open"]);
  expect((await save()).request.sent).toEqual({ title: "Cup" });
});

test("every save shows the errors of `check`, and sends nothing", async () => {
  render(<Card />);
  fireEvent.changeText(screen.getByLabelText("SKU"), "");
  for (const count of [1, 2]) {
    // The second round shows that old errors don't block a save: the count of submits rises, and
    // the message still appears once.
    await act(async () => expect(await form.save()).toBe(false));
    expect([screen.getAllByText("is missing").length, form.control._formState.submitCount]).toEqual([1, count]);
  }
  expect(requests).toEqual([]);
});
