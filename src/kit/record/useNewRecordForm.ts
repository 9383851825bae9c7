import { useState } from "react";
import type { FieldValues } from "react-hook-form";
import { addOnce } from "@/core/requests/addOnce";
import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch } from "@/core/state";
import { keyboard } from "@/platform/keyboard";
import { type Saving, useRecordForm } from "./useRecordForm";

interface Creation<Values, Item> extends Omit<Saving<Values, Item>, "send" | "always"> {
  /** What it is one of, see `addOnce`. */
  to: string;
  create: (values: Values) => Promise<Item>;
  /** Loads the newest records of the kind that is created, as `createNewest` asks for them, or those that the text finds. */
  newest: (text: string) => Promise<readonly Item[]>;
  /** The text that finds the record that is sent, where the server can't sort its records by their age. */
  textOf?: (sent: Values) => string;
  /** Whether a record holds what was sent. */
  isSame: (item: Item, sent: Values) => boolean;
  /** Gets a record whose answer was lost, where loading its list again wouldn't show it. */
  onFound?: (item: Item) => void;
}

/** The form of a record that is still to be created, and never twice. */
export function useNewRecordForm<Values extends FieldValues, Item extends { id: number }>(
  values: Values,
  { to, create, newest, textOf, isSame, onFound, toast = null, ...saving }: Creation<Values, Item>,
) {
  const dispatch = useAppDispatch();
  const [isUncertain, setUncertain] = useState(false);

  const send = async (_: unknown, sent: Values): Promise<Item> => {
    const text = textOf?.(sent).trim() ?? "";
    const addition = {
      // What one text has found tells nothing about the age of what another finds.
      to: `${to}/${text}`,
      newest: () =>
        newest(text).catch((failure: RequestFailure) => {
          // Who may not see the list may create all the same.
          if (failure.response?.status === FORBIDDEN) return [];
          throw failure;
        }),
      isSame: (item: Item) => isSame(item, sent),
      onFound,
    };
    try {
      const item = await dispatch(addOnce(addition, () => create(sent)));
      setUncertain(false);
      return item;
    } catch (failure) {
      setUncertain(!!(failure as RequestFailure).isInDoubt);
      throw failure;
    }
  };

  const form = useRecordForm(values, { ...saving, toast, send, always: true });
  const save = () => {
    keyboard.hide();
    return form.save();
  };

  return {
    ...form,
    save,
    /** A record that was sent may exist although no answer came. */
    isUncertain,
    /** What is typed now would be missing in the record. */
    isLocked: form.isSaving || isUncertain,
  };
}
