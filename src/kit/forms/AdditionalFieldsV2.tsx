import { useLayoutEffect } from "react";
import { type Control, type FieldPath, type FieldValues, get, useFormState, useWatch } from "react-hook-form";
import type { Field } from "@/core/dictionaries";
import { CHECKBOX_FIELD, DATE_FIELD, SELECT_FIELD, TEXT_FIELD } from "@/data/fields";
import { strings } from "@/texts/strings";
import { dateMask, isDay } from "../fields/inputMasks";
import {
  canVisibleField,
  completeEntries,
  existAllAdditionalFieldsInFormData,
  type FieldEntry,
  formatBoolean,
  transformBoolValue,
} from "./additionalFields";
import { FormCheckboxLine } from "./FormCheckboxLine";
import { FormInput } from "./FormInput";
import { FormSelect } from "./FormSelect";

interface AdditionalFieldsProps<Values extends FieldValues> {
  /** The form's field with the list of their values. */
  name: FieldPath<Values>;
  control: Control<Values>;
  fields: readonly Field[];
  editable?: boolean;
  /** Only clients have dates here. */
  fromClient?: boolean;
  setFormValue: (name: FieldPath<Values>, value: never) => void;
}

/** The fields that a store has added to its records. Read-only, those without a value are left out. */
export function AdditionalFieldsV2<Values extends FieldValues>({
  name,
  control,
  fields,
  editable = false,
  fromClient = false,
  setFormValue,
}: AdditionalFieldsProps<Values>) {
  const entries: readonly FieldEntry[] = useWatch({ control, name }) ?? [];
  // With gaps, where inputs have no value in the record.
  const recorded: readonly (FieldEntry | undefined)[] = get(useFormState({ control }).defaultValues, name) ?? [];
  const visible = fields.filter(canVisibleField);
  const all = completeEntries(entries, visible);
  const isComplete =
    existAllAdditionalFieldsInFormData(entries, all) && entries.every(({ value }) => value !== undefined);

  // Each input needs an entry for its value. A layout effect, so that a record that arrives now overwrites the entries.
  useLayoutEffect(() => {
    if (!isComplete) setFormValue(name, all as never);
  }, [isComplete, entries, name]);

  return visible.map((field) => {
    const place = entries.findIndex(({ field_id }) => field_id === field.id);
    const isShown = !!entries[place]?.value || (editable && field.active);
    if (place < 0 || !isShown || (field.type === DATE_FIELD && !fromClient)) return null;
    return (
      <AdditionalField
        key={field.id}
        name={`${name}.${place}.value` as FieldPath<Values>}
        control={control}
        field={field}
        recorded={recorded.find((entry) => entry?.field_id === field.id)?.value}
        editable={editable}
      />
    );
  });
}

interface AdditionalFieldProps<Values extends FieldValues>
  extends Pick<AdditionalFieldsProps<Values>, "name" | "control" | "editable"> {
  field: Field;
  /** The record's own value. */
  recorded: FieldEntry["value"];
}

function AdditionalField<Values extends FieldValues>({
  field,
  recorded,
  editable,
  ...inForm
}: AdditionalFieldProps<Values>) {
  const { type, office_title: title, obligatory: required, field_options = [] } = field;

  if (type === SELECT_FIELD) {
    return (
      <FormSelect
        {...inForm}
        label={title}
        required={required}
        editable={editable}
        fontSize={15}
        options={[
          ...(required ? [] : [{ id: "", title: strings.noChoiceMade }]),
          ...field_options.map(({ value }) => ({ id: value, title: value })),
        ]}
      />
    );
  }
  if (type === CHECKBOX_FIELD) {
    return (
      <FormCheckboxLine
        {...inForm}
        label={title}
        required={required}
        disabled={!editable}
        withBorderBottom
        transformValue={transformBoolValue}
        onChange={(value) => (isTicked) => value.onChange(formatBoolean(isTicked))}
      />
    );
  }
  return (
    <FormInput
      {...inForm}
      placeholder={title}
      required={required}
      editable={editable}
      fontSize={15}
      {...(type === DATE_FIELD
        ? {
            createMask: dateMask,
            keyboardType: "phone-pad",
            // An old value may have another form.
            validateRules: {
              validate: (text: string | null) => !text || text === recorded || isDay(text) || strings.errors.notADay,
            },
          }
        : { multiline: type !== TEXT_FIELD })}
    />
  );
}
