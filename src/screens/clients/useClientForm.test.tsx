/*
 * Checks that two people filling in the same empty custom field end up with one value. The form is
 * opened on a client read before the other edit, the other edit then goes straight to the store,
 * and saving the form must replace that value.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import type { Client } from "@/data/clients/client";
import { clients, createClient, getClient, updateClient } from "@/data/clients/clients";
import { openDemoStore } from "../../../scripts/demoStore";
import { useClientForm } from "./useClientForm";

test("a custom field that a colleague has filled in meanwhile keeps one value", async () => {
  const store = openDemoStore({ clients });
  const { dispatch } = store;
  const { id } = await dispatch(createClient({ name: "Zoe", phone: "+79990000000" }));
  const client: Client = await dispatch(getClient(id));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  // The form keeps the client as it was read here, without a value for field 6.
  const { result } = renderHook(() => useClientForm(client, { toast: null }), { wrapper });
  const value = (text: string) => ({ field_id: 6, value: text });

  await dispatch(updateClient({ id, data: { fields_values_attributes: [value("Theirs")] } }));
  // This value has no id, so saving first loads the client again and finds the one stored
  // meanwhile.
  act(() => result.current.form.setValue("fields_values", [value("Ours")]));
  await act(() => result.current.form.save());
  expect((await dispatch(getClient(id))).fields_values).toEqual([expect.objectContaining(value("Ours"))]);
});
