import type { Field } from "@/core/dictionaries";
import {
  CHECKBOX_FIELD,
  DATE_FIELD,
  DELIVERY_FIELD,
  type FieldValue,
  SELECT_FIELD,
  TEXT_AREA,
  TEXT_FIELD,
} from "@/data/fields";
import { RfStyledCheckBox, RfStyledDatePicker, RfStyledInput } from "@/kit/record/rfInputsIndex";
import { FormChoiseField } from "./ChoiseField";
import type { OwnValues } from "./orderForm";

interface AdditionalFieldsProps {
  fields: readonly Field[];
  /** The saved values. */
  stored?: readonly FieldValue[];
  /** The card is in edit mode. */
  editable?: boolean;
  /** The user has the right to change them. */
  accessEdit?: boolean;
  /** Outside edit mode: saves a checkbox or a choice at once. */
  onChoice?: (choice: OwnValues) => void;
}

/** The store's custom fields in a `RecordForm`, where they are named by their ids. */
export function AdditionalFields({
  fields,
  stored = [],
  editable = false,
  accessEdit = true,
  onChoice,
}: AdditionalFieldsProps) {
  const isShown = ({ id, active }: Field) =>
    (editable && active) || !!stored.find(({ field_id }) => field_id === id)?.value;

  return fields.filter(isShown).map((field) => {
    const name = String(field.id);
    const common = {
      name,
      label: field.office_title,
      required: field.obligatory,
      editMode: editable,
      fastEditable: accessEdit && !editable,
    };
    const save = (value: OwnValues[`${number}`]) => onChoice?.({ [name]: value });
    const onChange = editable || !onChoice ? undefined : save;

    switch (field.type) {
      case TEXT_FIELD:
        return <RfStyledInput key={name} {...common} />;
      case TEXT_AREA:
      case DELIVERY_FIELD:
        return <RfStyledInput key={name} {...common} multiline />;
      case CHECKBOX_FIELD:
        return <RfStyledCheckBox key={name} {...common} onChange={onChange} />;
      case DATE_FIELD:
        return <RfStyledDatePicker key={name} {...common} onChange={onChange} />;
      case SELECT_FIELD:
        return (
          <FormChoiseField
            key={name}
            name={name}
            placeholder={field.office_title}
            required={field.obligatory}
            variants={field.field_options ?? []}
            idField="value"
            fieldTitle="value"
            useRemovedPlaceholder={false}
            disabled={!accessEdit}
            doublePress={!editable}
            onChange={onChange}
          />
        );
      default:
        return null;
    }
  });
}
