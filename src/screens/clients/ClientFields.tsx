/*
 * Shows a client's form as cards: the system fields, the store's own fields if there is something
 * to show, and the address. The type and the address are watched in the form, so the set of fields
 * follows their changes. A picked address is only passed to `onAddress`, which has to put it into
 * the form; the additional fields get `control` and `setValue` to work on the form themselves.
 */
import { useFormState, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import { useTypeSelector } from "@/core/state";
import type { Address } from "@/data/addresses/address";
import { getAddressType } from "@/data/addresses/addressLayouts";
import type { Client } from "@/data/clients/client";
import { fieldsSelector } from "@/data/dictionarySelectors";
import { FIELD_GAP } from "@/kit/fields/FieldLine";
import { canVisibleField } from "@/kit/forms/additionalFields";
import type { useRecordForm } from "@/kit/record/useRecordForm";
import { AdditionalFieldsV2, LocationField } from "@/kit/sharedComponentsIndex";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { useClientAdditionalAddressFields, useClientAdditionalFields } from "./clientFields";
import type { ClientValues } from "./clientForm";
import { SystemAdditionalFields } from "./SystemAdditionalFields";

interface ClientFieldsProps {
  form: Pick<ReturnType<typeof useRecordForm<ClientValues, Client>>, "control" | "setValue">;
  editable?: boolean;
  /** Gets the whole address. If it returns a promise, the address screen stays open until that is fulfilled. */
  onAddress: (address: Address) => unknown;
}

/** All fields that the store has for a client of this type. */
export function ClientFields({ form: { control, setValue }, editable = false, onAddress }: ClientFieldsProps) {
  const dictionary = useTypeSelector(fieldsSelector);
  // The values arrive in the order of the names, so both lists must be changed together.
  const [id, type, values, address] = useWatch({ control, name: ["id", "type", "fields_values", "default_address"] });
  const { errors } = useFormState({ control });
  const fields = useClientAdditionalFields(dictionary, type);
  const addressFields = useClientAdditionalAddressFields(dictionary, address);

  const own = fields.filter(canVisibleField);
  // Decides whether the card of own fields appears, since it would otherwise be empty. For a saved
  // client in reading mode some visible field needs a value, and an empty text does not count; in
  // editing mode one visible field is enough. A new client has no id yet, and there at least one
  // field must be marked for the checkout.
  const hasOwn = id
    ? own.some((field) => editable || values?.some(({ field_id, value }) => field_id === field.id && value))
    : own.some(({ show_in_checkout }) => show_in_checkout);
  // Shared by both groups of additional fields. They differ in `name`, which keeps the client's
  // values apart from those nested in the address.
  const additional = { control, editable, fromClient: true, setFormValue: setValue };

  return (
    <>
      <Card>
        <SystemAdditionalFields control={control} fields={fields} editable={editable} />
      </Card>
      {hasOwn && (
        <Card>
          <AdditionalFieldsV2 {...additional} name="fields_values" fields={own} />
        </Card>
      )}
      <Card>
        <LocationField
          shippingAddress={address ?? {}}
          placeholder={strings.address}
          title={strings.chooseAdress}
          addressType={getAddressType(dictionary)}
          onChange={onAddress}
          error={errors.default_address?.address?.message}
          disabled={!editable}
          cardItemStyle={styles.address}
        />
        <AdditionalFieldsV2 {...additional} name="default_address.fields_values" fields={addressFields} />
      </Card>
    </>
  );
}

// The same distance to the next field as between the others.
const styles = StyleSheet.create({
  address: { paddingHorizontal: 0, marginBottom: FIELD_GAP, borderColor: colors.border },
});
