import { useEffect, useRef, useState } from "react";
import { type DeepPartial, type FieldPath, type FieldValues, get } from "react-hook-form";
import { Toast } from "@/core/notices/toast";
import type { RequestFailure } from "@/core/requests/requests";
import { strings } from "@/texts/strings";
import { type formatFormErrorsFromServer, setFormattedErrors, setServerError } from "../forms/setServerError";
import { layOver } from "./typing";
import { useLeaveQuestion } from "./useLeaveQuestion";
import { useTyping } from "./useTyping";

export interface Saving<Values, Answer> {
  /** Gets the changed values, for records that others may change, too, and all values, for servers that need them. */
  send: (changes: DeepPartial<Values>, values: Values) => Promise<Answer>;
  /** Sends even if nothing has changed. */
  always?: boolean;
  /** Validates the values before they are sent. Returns the errors by field. */
  check?: (values: Values) => Record<string, string>;
  /** Gets the server's answer. */
  onSaved?: (answer: Answer) => void;
  /** The toast after a save. */
  toast?: string | null;
  /** Whether leaving the screen would lose something besides the typing. */
  hasChoices?: () => boolean;
  /** Turns the server's answer to a refused save into errors by field. */
  formatErrors?: typeof formatFormErrorsFromServer;
}

/**
 * The form of a record with all that saving it needs. The fields show the current record, except where something was
 * typed. A save clears exactly the typing that it sent. A refused one keeps it, and shows the server's errors.
 */
export function useRecordForm<Values extends FieldValues, Answer>(record: Values, saving: Saving<Values, Answer>) {
  const { always = false, onSaved, toast = strings.successResponse, check, hasChoices, formatErrors } = saving;
  const [choices, setChoices] = useState<readonly DeepPartial<Values>[]>([]);
  const typing = useTyping(choices.reduce<Values>((values, choice) => layOver(values, choice, values), record));
  const [openFields, setOpenFields] = useState<readonly FieldPath<Values>[]>([]);
  const [isSaving, setSaving] = useState(false);
  const running = useRef<Promise<boolean>>(undefined);
  const { control, handleSubmit, setError, clearErrors } = typing.form;

  // Not before the save has ended: fields that are locked meanwhile refuse the focus.
  useEffect(() => {
    if (!isSaving) control._focusError();
  }, [isSaving]);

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
    // An old error of the server that belongs to no field would block the next save.
    clearErrors();
    let isSaved = false;
    await handleSubmit((values) => {
      const messages = check?.(values) ?? {};
      if (Object.keys(messages).length > 0) return setFormattedErrors(setError, messages);
      return send(values).then(
        () => {
          const later = typing.changes();
          isSaved = !later;
          setOpenFields((names) => names.filter((name) => get(later, name) !== undefined));
        },
        (failure: RequestFailure) => {
          if (failure instanceof Error) throw failure;
          setServerError(values, setError, failure, formatErrors);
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
    isSavingChoice: choices.length > 0,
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

    /** Saves a choice at once, without the typing. It shows immediately, and is taken back if the server refuses it. */
    saveNow: async (choice: DeepPartial<Values>) => {
      setChoices((now) => [...now, choice]);
      const end = () => setChoices((now) => now.filter((other) => other !== choice));
      await saving.send(choice, layOver(record, choice, record)).then(tell, () => typing.takeBack(choice));
      end();
    },

    /** The fields of a card that are open for editing, until they are saved or cancelled. */
    openFields,
    open: (name: FieldPath<Values>) => setOpenFields((names) => (names.includes(name) ? names : [...names, name])),
    cancel: () => drop(openFields),

    drop: () => drop(),
    /** For the header's close button: asks, then drops the typing. Resolves to false if the typing stays. */
    reset: async () => {
      if (typing.changes() && !(await askToDrop())) return false;
      drop();
      return true;
    },
  };
}
