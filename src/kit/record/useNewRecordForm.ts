import { useRef, useState } from "react";
import type { FieldValues } from "react-hook-form";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";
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
  /** Loads the newest records of the kind that is created, as `createNewest` asks for them. */
  newest: () => Promise<readonly Item[]>;
  /** Whether a record holds what was sent. */
  isSame: (item: Item, sent: Values) => boolean;
  /** Gets a record whose answer was lost, where loading its list again wouldn't show it. */
  onFound?: (item: Item) => void;
}

/** The form of a record that is still to be created, and never twice. */
export function useNewRecordForm<Values extends FieldValues, Item extends { id: number }>(
  values: Values,
  { to, create, newest, isSame, onFound, toast = null, ...saving }: Creation<Values, Item>,
) {
  const dispatch = useAppDispatch();
  /** The newest records as they were when the form opened. */
  const older = useRef<readonly Item[]>(undefined);
  const [isUncertain, setUncertain] = useState(false);

  // Who may not see the list may create all the same.
  const load = () =>
    newest().catch((failure: RequestFailure) => {
      if (failure.response?.status === FORBIDDEN) return [];
      throw failure;
    });

  useAfterFirstPicture(() => {
    load().then(
      (items) => {
        older.current = items;
      },
      () => undefined,
    );
  });

  const send = async (_: unknown, sent: Values): Promise<Item> => {
    const isSent = (item: Item) => isSame(item, sent);
    const addition = { to, known: older.current, newest: load, isSame: isSent, onFound };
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
