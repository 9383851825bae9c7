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
 * A form over a record that may change beneath it at any time: by a refresh, a colleague, an uploaded picture. Its fields
 * follow the record, but for those that the user has typed into.
 */
export function useTyping<Values extends FieldValues>(record: Values) {
  const form = useForm<Values>({ defaultValues: record as DefaultValues<Values> });
  /** The record that the fields have followed last. */
  const stored = useRef(record);
  /** The same with what is being saved: the typing lies over this. The old value, typed again during a save, is typing. */
  const expected = useRef(record);

  const show = (values: Values) => {
    const emptied = Object.fromEntries(Object.keys(form.getValues()).map((name) => [name, null]));
    form.setValues({ ...emptied, ...values });
  };

  useLayoutEffect(() => {
    if (!changesOf(record, stored.current) && !changesOf(stored.current, record)) return;
    const next = layOver(record, expected.current, stored.current);
    const shown = layOver(next, form.getValues(), expected.current);
    stored.current = record;
    expected.current = next;
    form.resetDefaultValues(record);
    show(shown);
  }, [record]);

  useEffect(
    () =>
      form.subscribe({
        formState: { values: true },
        // By itself a form keeps a message until the first save, where it was shown before.
        callback: ({ name, type }) => {
          const field = name as FieldPath<Values>;
          // Each clearing has all draw themselves anew that show messages.
          if (type === "change" && form.getFieldState(field).error) form.clearErrors(field);
        },
      }),
    [],
  );

  return {
    form,
    /** What was typed and isn't saved. */
    changes: () => changesOf(form.getValues(), stored.current) ?? changesOf(form.getValues(), expected.current),

    /** What is typed in the values that are to be saved, and what to call after the answer. Later typing stays. */
    take: (values: Values) => {
      const before = stored.current;
      expected.current = values;
      const end = (isSaved: boolean) => {
        if (isSaved) {
          // The answer may have reached the record already, and hold something else than what was sent.
          stored.current = layOver(values, stored.current, before);
          show(layOver(stored.current, form.getValues(), expected.current));
        }
        expected.current = stored.current;
      };
      return { changes: changesOf(values, before), end };
    },

    /** A choice that was refused counts as never made. */
    takeBack: (choice: DeepPartial<Values>) =>
      show(layOver(stored.current, form.getValues(), layOver(stored.current, choice, stored.current))),

    /** Brings back the record's values, in all fields or in the given ones. */
    drop: (names?: readonly FieldPath<Values>[]) => {
      form.clearErrors(names);
      expected.current = stored.current;
      if (!names) show(stored.current);
      for (const name of names ?? []) {
        form.setValue(name, get(stored.current, name) as PathValue<Values, typeof name>);
      }
    },
  };
}
