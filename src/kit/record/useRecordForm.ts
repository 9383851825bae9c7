import { useRef, useState } from "react";
import { type DeepPartial, type FieldPath, type FieldValues, get } from "react-hook-form";
import { Toast } from "@/core/notices/toast";
import type { RequestFailure } from "@/core/requests/requests";
import { strings } from "@/texts/strings";
import { type formatFormErrorsFromServer, setFormattedErrors, setServerError } from "../forms/setServerError";
import { layOver } from "./typing";
import { useLeaveQuestion } from "./useLeaveQuestion";
import { useTyping } from "./useTyping";

export interface Saving<Values, Answer> {
  /** Gets what was typed, for records that others change as well, and all values, for servers that want them. */
  send: (changes: DeepPartial<Values>, values: Values) => Promise<Answer>;
  /** Sends also when nothing was typed. */
  always?: boolean;
  /** What is wrong with the values, by field, before the server is asked. */
  check?: (values: Values) => Record<string, string>;
  /** Gets the server's answer. */
  onSaved?: (answer: Answer) => void;
  /** What the user is told then. */
  toast?: string | null;
  /** Whether more than the typing would be lost with the screen. */
  hasChoices?: () => boolean;
  /** The messages of a refusal by their fields. */
  formatErrors?: typeof formatFormErrorsFromServer;
}

/**
 * The form of a record and all that saving it needs. The fields show the record as it is now and, over it, what was typed.
 * A save takes away exactly the typing that it sent; a refused one leaves it, with the server's messages under the fields.
 */
export function useRecordForm<Values extends FieldValues, Answer>(record: Values, saving: Saving<Values, Answer>) {
  const { always = false, onSaved, toast = strings.successResponse, check, hasChoices, formatErrors } = saving;
  const [choices, setChoices] = useState<readonly DeepPartial<Values>[]>([]);
  const typing = useTyping(choices.reduce<Values>((values, choice) => layOver(values, choice, values), record));
  const [openFields, setOpenFields] = useState<readonly FieldPath<Values>[]>([]);
  const [isSaving, setSaving] = useState(false);
  const running = useRef<Promise<boolean>>(undefined);
  const { control, handleSubmit, setError, clearErrors } = typing.form;

  const askToDrop = useLeaveQuestion(() => !!typing.changes() || !!hasChoices?.(), typing.form.subscribe);

  const tell = (answer: Answer) => {
    if (toast) Toast.showNormal(toast);
    onSaved?.(answer);
  };

  const send = async (values: Values) => {
    const { changes, end } = typing.take(values);
    if (!changes && !always) return end(false);
    const answer = await saving.send(changes ?? ({} as DeepPartial<Values>), values).catch((failure) => {
      end(false);
      throw failure;
    });
    end(true);
    tell(answer);
  };

  const submit = async () => {
    // A message of the server that belongs to no field would keep the form from being sent again.
    clearErrors();
    let isSaved = false;
    await handleSubmit((values) => {
      const messages = check?.(values) ?? {};
      if (Object.keys(messages).length > 0) {
        setFormattedErrors(setError, messages);
        return control._focusError();
      }
      return send(values).then(
        () => {
          const later = typing.changes();
          isSaved = !later;
          setOpenFields((names) => names.filter((name) => get(later, name) !== undefined));
        },
        (failure: RequestFailure) => {
          if (failure instanceof Error) throw failure;
          setServerError(values, setError, failure, formatErrors);
          control._focusError();
        },
      );
    })();
    return isSaved;
  };

  const setValue: typeof typing.form.setValue = (name, value, options) => {
    clearErrors(name);
    typing.form.setValue(name, value, options);
  };

  const drop = (names?: readonly FieldPath<Values>[]) => {
    typing.drop(names);
    setOpenFields([]);
  };

  return {
    control,
    setValue,
    setError,
    clearErrors,
    isSaving,
    /** What was typed and isn't saved. */
    typed: typing.changes,

    /** Whether all is saved then. While one save runs, there is no second. */
    save: (): Promise<boolean> => {
      if (running.current) return running.current;
      const end = () => {
        running.current = undefined;
        setSaving(false);
      };
      setSaving(true);
      running.current = submit();
      running.current.then(end, end);
      return running.current;
    },

    /** Saves a choice at once, without the typing. It shows right away, and a refused one gives way to the record's value. */
    saveNow: async (choice: DeepPartial<Values>) => {
      setChoices((now) => [...now, choice]);
      const end = () => setChoices((now) => now.filter((other) => other !== choice));
      await saving.send(choice, layOver(record, choice, record)).then(tell, () => typing.takeBack(choice));
      end();
    },

    /** The fields of a card that take typing in their place, until it is saved or cancelled. */
    openFields,
    open: (name: FieldPath<Values>) => setOpenFields((names) => (names.includes(name) ? names : [...names, name])),
    cancel: () => drop(openFields),

    drop: () => drop(),
    /** What the header's cross does: false keeps the typing. */
    reset: async () => {
      if (typing.changes() && !(await askToDrop())) return false;
      drop();
      return true;
    },
  };
}
