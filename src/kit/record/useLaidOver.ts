import { useState } from "react";

type Change<Value> = (value: Value) => Value;

/**
 * What the record holds with what was chosen here laid over it, for choices that are sent as a whole: what a colleague
 * changes beside them stays.
 */
export function useLaidOver<Value>(recorded: Value) {
  const [changes, setChanges] = useState<readonly Change<Value>[]>([]);
  /** Lays the same over a later state of the record. */
  const over = (value: Value) => changes.reduce((now, change) => change(now), value);
  const change = (next: Change<Value>) => setChanges((before) => [...before, next]);

  return { value: over(recorded), over, change };
}
