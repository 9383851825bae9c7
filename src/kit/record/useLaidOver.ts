import { useState } from "react";

type Change<Value> = (value: Value) => Value;

/**
 * For choices that are sent as a whole: the record's value with the changes that were made here. What a colleague
 * changes meanwhile is kept.
 */
export function useLaidOver<Value>(recorded: Value) {
  const [changes, setChanges] = useState<readonly Change<Value>[]>([]);
  /** Applies the same changes to a later state of the record. */
  const over = (value: Value) => changes.reduce((now, change) => change(now), value);
  const change = (next: Change<Value>) => setChanges((before) => [...before, next]);

  return { value: over(recorded), over, change };
}
