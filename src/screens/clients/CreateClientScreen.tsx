import { useEffect, useState } from "react";
import { useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { whenInSight } from "@/core/navigation/whenInSight";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { Client, ClientChanges } from "@/data/clients/client";
import { CLIENT_INDIVIDUAL } from "@/data/clients/clientKinds";
import { clientRecord, createClient, findClients } from "@/data/clients/clients";
import { clientTypesSelector } from "@/data/dictionarySelectors";
import { FormCheckboxLine, FormSelect } from "@/kit/formControlsIndex";
import { setFormattedErrors } from "@/kit/forms/setServerError";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { useDictionaries } from "@/kit/lists/useDictionaries";
import { NoRecord } from "@/kit/record/NoRecord";
import { RecordForm } from "@/kit/record/RecordForm";
import { useNewRecordForm } from "@/kit/record/useNewRecordForm";
import { useRecord } from "@/kit/record/useRecord";
import { ButtonNavRow } from "@/kit/sharedComponentsIndex";
import { Card, CustomText, Toast } from "@/kit/uiKitIndex";
import { personName } from "@/texts/personName";
import { strings } from "@/texts/strings";
import { ClientFields } from "./ClientFields";
import { type ClientValues, isSameClient, newClient } from "./clientForm";
import { getStringNameForTitle } from "./clientTypes";
import { useClientForm } from "./useClientForm";

interface Params extends AcceptParams {
  /** The name of an existing client. */
  title?: string;
  /** The form's initial values. With an id, the existing client is changed instead. */
  clientAttributes?: ClientChanges;
  /** The errors about the client that a refused order has returned, by field. */
  clientErrors?: Record<string, string>;
  onResult?: (client: Client) => void;
  fromChat?: boolean;
}

declare module "@/core/navigation" {
  interface Routes {
    CreateClient: Params;
  }
}

export function CreateClientScreen(props: ScreenProps<"CreateClient">) {
  // Without these lists the form would have no fields, and look complete.
  const dictionaries = useDictionaries(["fields", "clientTypes"]);
  const { id } = props.route.params.clientAttributes ?? {};

  if (!dictionaries.isLoaded) return <NoRecord load={dictionaries} />;
  return id ? <KnownClient {...props} id={id} /> : <NewClient {...props} />;
}

function NewClient({ navigation, route }: ScreenProps<"CreateClient">) {
  const dispatch = useAppDispatch();
  const { clientAttributes, clientErrors, onResult, fromChat } = route.params;
  const [values] = useState<ClientValues>({
    type: CLIENT_INDIVIDUAL,
    registered: false,
    // Chats give only a `contact_name`, for which few stores have a field.
    name: clientAttributes?.contact_name,
    ...clientAttributes,
  });

  const form = useNewRecordForm<ClientValues, Client>(values, {
    to: "clients",
    create: (client) => dispatch(createClient(newClient(client))),
    newest: (q) => dispatch(findClients({ q })),
    textOf: ({ email, phone, name, surname }) => email || phone || name || surname || "",
    isSame: isSameClient,
    onSaved: (client) => {
      onResult?.(client);
      if (!fromChat) return;
      trackEvent("chat_client_created");
      whenInSight(navigation, () => navigation.replace("ClientPreview", { clientId: client.id, fromChat }));
    },
  });
  useGivenErrors(form.setError, clientErrors);

  const { control, setValue } = form;
  const type = useWatch({ control, name: "type" });
  const types = useTypeSelector(clientTypesSelector);
  const isEnabled = types.some(({ tarvelo_type, enabled }) => tarvelo_type === type && enabled);

  const save = () => {
    if (isEnabled) return form.save();
    Toast.showError(strings.createClientTypeError);
    return false;
  };
  useHeaderParams(navigation, { acceptFunction: save, withoutGoingBack: !!fromChat });

  return (
    <RecordForm form={form} contentContainerStyle={styles.content}>
      <Card>
        <FormSelect
          name="type"
          control={control}
          label={strings.clientType}
          options={types.map(({ tarvelo_type }) => ({
            id: tarvelo_type,
            title: getStringNameForTitle(tarvelo_type),
          }))}
        />
        {isEnabled && (
          <FormCheckboxLine name="registered" control={control} label={strings.clientRegistered} withBorderBottom />
        )}
      </Card>
      {isEnabled ? (
        <ClientFields
          form={form}
          editable
          onAddress={(address) => setValue("default_address", { ...address, address_for_gis: strings.addressEntered })}
        />
      ) : (
        <>
          <CustomText color="secondaryText" style={styles.help}>
            {strings.clientTypesSupportFirstPart}
            {getStringNameForTitle(type)}
            {strings.clientTypesSupportSecondPart}
          </CustomText>
          <ButtonNavRow
            title={strings.openBO}
            onPress={() => dispatch(openBackOfficePath("client_types"))}
            withTopBorder
          />
        </>
      )}
    </RecordForm>
  );
}

function KnownClient({ id, ...props }: ScreenProps<"CreateClient"> & { id: Client["id"] }) {
  const load = useRecord(clientRecord, id);
  if (!load.record || !load.isWhole) return <NoRecord load={load} />;
  return <KnownClientForm {...props} client={load.record} />;
}

function KnownClientForm({ navigation, route, client }: ScreenProps<"CreateClient"> & { client: Client }) {
  const { clientErrors, onResult } = route.params;
  const { form, saveAddress } = useClientForm(client, { always: true, toast: null, onSaved: onResult });
  useGivenErrors(form.setError, clientErrors);
  useHeaderParams(navigation, { title: personName(client), acceptFunction: form.save });

  return (
    <RecordForm form={form} contentContainerStyle={styles.content}>
      <ClientFields form={form} editable onAddress={saveAddress} />
    </RecordForm>
  );
}

/** Shows the given errors under their fields. */
function useGivenErrors(
  setError: Parameters<typeof setFormattedErrors<ClientValues>>[0],
  errors?: Record<string, string>,
) {
  useEffect(() => {
    if (errors) setFormattedErrors(setError, errors);
  }, [errors]);
}

const styles = StyleSheet.create({
  content: { paddingTop: 16 },
  help: { paddingHorizontal: 16, paddingBottom: 16, lineHeight: 22 },
});
