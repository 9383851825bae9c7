import { useState } from "react";
import { useLaidOver } from "@/kit/record/useLaidOver";

/** An option, a property or a value. */
export interface Named {
  id: number;
  title: string;
}

export interface ValueOf extends Named {
  /** The option or property that it belongs to. */
  owner: number;
}

export interface Chosen {
  entities: Named[];
  values: ValueOf[];
}

const isOne =
  ({ id, owner }: ValueOf) =>
  (value: ValueOf) =>
    value.id === id && value.owner === owner;

const withoutOwner = ({ entities, values }: Chosen, owner: number): Chosen => ({
  entities: entities.filter(({ id }) => id !== owner),
  values: values.filter((value) => value.owner !== owner),
});

/** Removes a value. If its option or property has no other one, it gets the `next` value or is removed as well. */
export function withoutValue(chosen: Chosen, gone: ValueOf, next?: ValueOf): Chosen {
  const values = chosen.values.filter((value) => !isOne(gone)(value));
  if (values.some(({ owner }) => owner === gone.owner)) return { ...chosen, values };
  const isChosen = chosen.entities.some(({ id }) => id === gone.owner);
  return next && isChosen ? { ...chosen, values: [...values, next] } : withoutOwner(chosen, gone.owner);
}

/** Compares the options as well as the values, since an option may have none. */
const keyOf = ({ entities, values }: Chosen) =>
  JSON.stringify([entities.map(({ id }) => id), values.map(({ owner, id }) => [owner, id])]);

/** The options or properties of a product, with the unsaved changes of the user. */
export function useChosen(recorded: Chosen) {
  const chosen = useLaidOver(recorded);
  /** The saved state, without options and values that were deleted here: it tells whether there are unsaved changes. */
  const kept = useLaidOver(recorded);
  /** The row that shows its edit and delete buttons. */
  const [lastTouched, touch] = useState<number>();

  const forget = (without: (now: Chosen) => Chosen) => {
    kept.change(without);
    chosen.change(without);
  };

  return {
    ...chosen.value,
    over: chosen.over,
    lastTouched,
    touch,
    isChanged: keyOf(chosen.value) !== keyOf(kept.value),
    /** Adds an option or property at the end, or moves it there, with only this value. */
    choose: (entity: Named, value: ValueOf) =>
      chosen.change((now) => {
        const { entities, values } = withoutOwner(now, entity.id);
        return { entities: [...entities, entity], values: [...values, value] };
      }),
    unchoose: (id: number) => chosen.change((now) => withoutOwner(now, id)),
    closeValue: (value: ValueOf) => chosen.change((now) => withoutValue(now, value)),
    replaceValue: (former: ValueOf, value: ValueOf) =>
      chosen.change((now) => {
        // Also works if a colleague has removed the former value, or has chosen the same new one.
        const values = [...now.values.map((one) => (isOne(former)(one) ? value : one)), value];
        return { ...now, values: values.filter((one, place) => values.findIndex(isOne(one)) === place) };
      }),
    forgetEntity: (id: number) => forget((now) => withoutOwner(now, id)),
    forgetValue: (value: ValueOf, next?: ValueOf) => forget((now) => withoutValue(now, value, next)),
    renameEntity: (entity: Named) =>
      chosen.change((now) => ({ ...now, entities: now.entities.map((one) => (one.id === entity.id ? entity : one)) })),
    renameValue: (value: ValueOf) =>
      chosen.change((now) => ({ ...now, values: now.values.map((one) => (isOne(value)(one) ? value : one)) })),
  };
}
