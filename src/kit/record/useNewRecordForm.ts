import { useState } from "react";
import type { FieldValues } from "react-hook-form";
import { addOnce } from "@/core/requests/addOnce";
import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch } from "@/core/state";
import { keyboard } from "@/platform/keyboard";
import { type Saving, useRecordForm } from "./useRecordForm";

interface Creation<Values, Item> extends Omit<Saving<Values, Item>, "send" | "always"> {
  /** Names the list that gets the record, see `addOnce`. */
  to: string;
  create: (values: Values) => Promise<Item>;
  /**
   * Loads the newest records of this kind, see `createNewest`, or those that the text finds. With a `count` it needs to
   * load only that many.
   */
  newest: (text: string, count?: number) => Promise<readonly Item[]>;
  /** The text that finds the new record, for servers that can't sort records by their age. */
  textOf?: (sent: Values) => string;
  /** Whether a record has the values that were sent. */
  isSame: (item: Item, sent: Values) => boolean;
  /** Gets a record whose answer was lost. By default all visible data is loaded again. */
  onFound?: (item: Item) => void;
}

/** The form of a new record, which is never created twice. */
export function useNewRecordForm<Values extends FieldValues, Item extends { id: number }>(
  values: Values,
  { to, create, newest, textOf, isSame, onFound, toast = null, ...saving }: Creation<Values, Item>,
) {
  const dispatch = useAppDispatch();
  const [isUncertain, setUncertain] = useState(false);

  const send = async (_: unknown, sent: Values): Promise<Item> => {
    const text = textOf?.(sent).trim() ?? "";
    const addition = {
      // With the text, since `addOnce` compares results: those of another text tell nothing about a record's age.
      to: `${to}/${text}`,
      newest: (count?: number) =>
        newest(text, count).catch((failure: RequestFailure) => {
          // Users without the right to see the list may have the right to create.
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
    /** The record may exist, although no answer came. */
    isUncertain,
    /** The fields are disabled: what is typed now would be missing in the record. */
    isLocked: form.isSaving || isUncertain,
  };
}
