import { useEffect, useLayoutEffect, useRef } from "react";
import {
  type DeepPartial,
  type DefaultValues,
  type FieldPath,
  type FieldValues,
  get,
  type PathValue,
  useForm,
} from "react-hook-form";
import { changesOf, layOver } from "./typing";

/**
 * A form for a record that may change at any time: by a refresh, a colleague, an uploaded picture. All fields follow
 * the record, except those that the user has changed.
 */
export function useTyping<Values extends FieldValues>(record: Values) {
  const form = useForm<Values>({ defaultValues: record as DefaultValues<Values> });
  /** The record that the fields were last updated with. */
  const stored = useRef(record);
  /** The same plus the values that are being saved. What differs from this was typed, even if it is an old value. */
  const expected = useRef(record);

  /** Shows the record with the form's changes since `before`. */
  const show = (values: Values, before: Values) => form.setValues(layOver(values, form.getValues(), before));

  useLayoutEffect(() => {
    if (!changesOf(record, stored.current) && !changesOf(stored.current, record)) return;
    const next = layOver(record, expected.current, stored.current);
    const before = expected.current;
    stored.current = record;
    expected.current = next;
    form.resetDefaultValues(record);
    show(next, before);
  }, [record]);

  useEffect(
    () =>
      form.subscribe({
        formState: { values: true },
        // By itself, a form keeps an error that was set before the first save.
        callback: ({ name, type }) => {
          const field = name as FieldPath<Values>;
          // Only if there is one: `clearErrors` renders every field again that shows errors.
          if (type === "change" && form.getFieldState(field).error) form.clearErrors(field);
        },
      }),
    [],
  );

  return {
    form,
    /** The unsaved typing. */
    changes: () => changesOf(form.getValues(), stored.current) ?? changesOf(form.getValues(), expected.current),

    /** Begins a save: returns the changes to send, and a function to call after the answer. Later typing stays. */
    take: (values: Values) => {
      const before = stored.current;
      expected.current = values;
      const end = (isSaved: boolean) => {
        if (isSaved) {
          // The record may have been updated by the answer already, with other values than those that were sent.
          stored.current = layOver(values, stored.current, before);
          show(stored.current, expected.current);
        }
        expected.current = stored.current;
      };
      return { changes: changesOf(values, before), end };
    },

    /** Restores the record's value after the server has refused a choice. */
    takeBack: (choice: DeepPartial<Values>) => show(stored.current, layOver(stored.current, choice, stored.current)),

    /** Restores the record's values, in all fields or in the given ones. */
    drop: (names?: readonly FieldPath<Values>[]) => {
      form.clearErrors(names);
      expected.current = stored.current;
      if (!names) show(stored.current, form.getValues());
      for (const name of names ?? []) {
        form.setValue(name, get(stored.current, name) as PathValue<Values, typeof name>);
      }
    },
  };
}
