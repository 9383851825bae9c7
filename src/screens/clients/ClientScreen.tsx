import { useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { createRightSelector } from "@/core/session/rights";
import { useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import { clientRecord } from "@/data/clients/clients";
import type { EditParams } from "@/kit/header/EditButton";
import { useDictionaries } from "@/kit/lists/useDictionaries";
import { NoRecord } from "@/kit/record/NoRecord";
import { RecordForm } from "@/kit/record/RecordForm";
import { useRecord } from "@/kit/record/useRecord";
import { ClientFields } from "./ClientFields";
import { useClientForm } from "./useClientForm";

declare module "@/core/navigation" {
  interface Routes {
    Client: EditParams & { clientId: Client["id"]; title?: string };
  }
}

/** The form with all data of a client. */
export function ClientScreen(props: ScreenProps<"Client">) {
  // Without these lists the form would have no fields, and look complete.
  const dictionaries = useDictionaries(["fields", "clientTypes"]);
  const load = useRecord(clientRecord, props.route.params.clientId ?? 0);

  if (!dictionaries.isLoaded) return <NoRecord load={dictionaries} />;
  // `fields_values` shows that the preview has loaded the whole record. Lists may have only a name and a phone number.
  if (!load.record || (!load.isWhole && !load.record.fields_values)) return <NoRecord load={load} />;
  return <ClientForm {...props} client={load.record} />;
}

function ClientForm({ navigation, route, client }: ScreenProps<"Client"> & { client: Client }) {
  const mayEdit = useTypeSelector(createRightSelector("clients_editing"));
  const { form, saveAddress } = useClientForm(client, {});
  const [name, surname] = useWatch({ control: form.control, name: ["name", "surname"] });

  useHeaderParams(navigation, {
    title: [name, surname].filter(Boolean).join(" "),
    saveFunction: form.save,
    goBackAfterSave: true,
    resetFunc: async () => {
      if (!(await form.reset())) return false;
      navigation.goBack();
    },
  });

  return (
    <RecordForm form={form} contentContainerStyle={styles.content}>
      <ClientFields form={form} editable={mayEdit && !!route.params.editMode} onAddress={saveAddress} />
    </RecordForm>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 16 } });
