import { useAppDispatch } from "@/core/state";
import type { Address } from "@/data/addresses/address";
import type { Client } from "@/data/clients/client";
import { getClient, updateClient } from "@/data/clients/clients";
import { changesOf, layOver } from "@/kit/record/typing";
import { type Saving, useRecordForm } from "@/kit/record/useRecordForm";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { addressChanges, addsOwnValues, type ClientValues, nestedChanges } from "./clientForm";

/** The form of an existing client. Only changed fields are sent, since others may have been changed by a colleague. */
export function useClientForm(client: Client, saving: Omit<Saving<ClientValues, Client>, "send">) {
  const dispatch = useAppDispatch();
  const update = (data: Parameters<typeof updateClient>[0]["data"]) => dispatch(updateClient({ id: client.id, data }));

  const form = useRecordForm<ClientValues, Client>(client as ClientValues, {
    ...saving,
    send: async (changes) => {
      let values = changes as ClientValues;
      if (addsOwnValues(values)) {
        // A colleague may have filled in the same field. Without the id of that value the server would add a second one.
        const present = (await dispatch(getClient(client.id))) as ClientValues;
        values = (changesOf(layOver(present, values, client as ClientValues), present) ?? {}) as ClientValues;
      }
      return update({ ...values, ...nestedChanges(values) });
    },
  });

  return {
    form,
    /** Saves the address at once, without the typing in other fields. */
    saveAddress: async ({ fields_values: _, ...address }: Address) => {
      await update({ default_address_attributes: addressChanges(address) });
      Toast.showNormal(strings.successResponse);
    },
  };
}
