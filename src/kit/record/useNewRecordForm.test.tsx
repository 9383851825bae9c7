import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import type { RequestFailure } from "@/core/requests/requests";
import { loginData } from "@/core/session/loginData";
import { strings } from "@/texts/strings";
import { FormInput } from "../forms/FormInput";
import { RecordForm } from "./RecordForm";
import { useNewRecordForm } from "./useNewRecordForm";

interface Client {
  id: number;
  name: string;
}

/** The server's records, and how it behaves. */
let clients: Client[];
let calls: string[];
let isOnline: boolean;
let loses: "request" | "answer" | "connection" | undefined;
let created: Client[];
let save: () => Promise<boolean>;

const lost: RequestFailure = { name: "AxiosError", isInDoubt: true };
const store = configureStore({ reducer: { loginData } });

function Form() {
  const form = useNewRecordForm(
    { name: "" },
    {
      to: "clients",
      newest: async (text) => {
        calls.push("look");
        if (!isOnline) throw lost;
        return clients.filter(({ name }) => name === text);
      },
      textOf: ({ name }) => name,
      isSame: (client, { name }) => client.name === name,
      create: async ({ name }) => {
        calls.push("create");
        const client = { id: clients.length + 1, name };
        if (loses !== "request") clients.push(client);
        if (loses === "connection") isOnline = false;
        if (loses) throw lost;
        return client;
      },
      onSaved: (client) => created.push(client),
    },
  );
  expose(form.save);
  return (
    <RecordForm form={form}>
      <FormInput name="name" control={form.control} placeholder="Name" />
    </RecordForm>
  );
}

function expose(current: typeof save) {
  save = current;
}

async function begin(name: string) {
  render(<Form />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  await act(async () => jest.advanceTimersByTime(100));
  fireEvent.changeText(screen.getByLabelText("Name"), name);
  calls = [];
}

const press = () => act(async () => void save());
const isUncertain = () => screen.queryByText(strings.saving.mayExist) !== null;

beforeEach(() => {
  jest.useFakeTimers();
  clients = [{ id: 1, name: "Anna" }];
  calls = [];
  created = [];
  isOnline = true;
  loses = undefined;
});

test("a record is found after its answer was lost", async () => {
  await begin("Olga");
  loses = "answer";
  await press();
  expect([calls, created]).toEqual([["look", "create", "look"], [{ id: 2, name: "Olga" }]]);
});

test("without a connection the form tells that the record may exist, and looks for it before another try", async () => {
  await begin("Olga");
  loses = "connection";
  await press();
  expect([created, isUncertain()]).toEqual([[], true]);
  await press();
  expect([calls, isUncertain()]).toEqual([["look", "create", "look", "look"], true]);
  isOnline = true;
  await press();
  expect([calls.at(-1), created, clients.length]).toEqual(["look", [{ id: 2, name: "Olga" }], 2]);
});

test("an older record with the same values isn't taken for the new one", async () => {
  await begin("Anna");
  loses = "request";
  await press();
  expect(created).toEqual([]);
  loses = undefined;
  await press();
  expect([calls, created]).toEqual([["look", "create", "look", "look", "create"], [{ id: 2, name: "Anna" }]]);
});

test("an older record isn't taken for the new one after another request was lost, either", async () => {
  await begin("Olga");
  loses = "request";
  await press();
  screen.unmount();
  loses = undefined;
  await begin("Anna");
  await press();
  expect(created).toEqual([{ id: 2, name: "Anna" }]);
});
