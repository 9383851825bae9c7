import { useRef, useState } from "react";
import type { FieldValues } from "react-hook-form";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";
import { SERVER_ERROR } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import { keyboard } from "@/platform/keyboard";
import { type Saving, useRecordForm } from "./useRecordForm";

interface Creation<Values, Item> extends Omit<Saving<Values, Item>, "send" | "always"> {
  create: (values: Values) => Promise<Item>;
  /** Loads the newest records of the kind that is created, as `createNewest` asks for them. */
  newest: () => Promise<readonly Item[]>;
  /** Whether a record holds what was sent. */
  isSame: (item: Item, sent: Values) => boolean;
  /** Gets a record whose answer was lost: no list knows it yet. */
  onFound?: (item: Item) => void;
}

/**
 * The form of a record that is still to be created, and never twice. Where the answer was lost, it may exist all the same:
 * one that is new and holds what was sent counts as the answer, and before the newest have been seen nothing is sent again.
 */
export function useNewRecordForm<Values extends FieldValues, Item extends { id: unknown }>(
  values: Values,
  { create, newest, isSame, onFound, toast = null, ...saving }: Creation<Values, Item>,
) {
  /** The newest records as they were before. */
  const older = useRef<Promise<unknown[]>>(undefined);
  const [isUncertain, setUncertain] = useState(false);

  // Who may not see the list may create all the same.
  const load = () => newest().catch((failure) => (wasLost(failure) ? Promise.reject(failure) : []));

  const noteOlder = () => {
    const forget = (failure: unknown) => {
      older.current = undefined;
      throw failure;
    };
    const ids = older.current ?? load().then((items) => items.map(({ id }) => id), forget);
    older.current = ids;
    return ids;
  };
  useAfterFirstPicture(() => {
    noteOlder().catch(() => undefined);
  });

  const find = async (sent: Values) => {
    const ids = await noteOlder();
    const made = (await load()).find((item) => !ids.includes(item.id) && isSame(item, sent));
    if (made) onFound?.(made);
    return made;
  };

  const send = async (_: unknown, sent: Values): Promise<Item> => {
    await noteOlder();
    const made = isUncertain && (await find(sent));
    if (made) return made;
    return create(sent).catch(async (failure: RequestFailure) => {
      const isLost = wasLost(failure);
      setUncertain(isLost);
      const late = isLost && (await find(sent));
      if (late) return late;
      // A server that failed is through with it; one that didn't answer may still be at work.
      setUncertain(isLost && failure.response?.status !== SERVER_ERROR);
      throw failure;
    });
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

/** The server may have done what was asked. */
const wasLost = ({ response }: RequestFailure) => !response || response.status >= SERVER_ERROR;
