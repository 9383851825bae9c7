import { useState } from "react";

/** An option or a property, and one of its values. */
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

const withoutOwner = ({ entities, values }: Chosen, owner: number): Chosen => ({
  entities: entities.filter(({ id }) => id !== owner),
  values: values.filter((value) => value.owner !== owner),
});

/** Takes one value away, and its option or property where that has no other. */
export function withoutValue(chosen: Chosen, { id, owner }: ValueOf): Chosen {
  const values = chosen.values.filter((value) => value.id !== id || value.owner !== owner);
  return values.some((value) => value.owner === owner) ? { ...chosen, values } : withoutOwner(chosen, owner);
}

const keyOf = ({ values }: Chosen) => values.map(({ owner, id }) => `${owner}:${id}`).join();

/** What a product has, as it is being chosen. Reads the product once, when the screen opens. */
export function useChosen(first: Chosen) {
  const [chosen, setChosen] = useState(first);
  const [kept, setKept] = useState(first);
  /** The row that shows its tools. */
  const [lastTouched, touch] = useState<number>();

  /** The store has taken it off the product already. */
  const forget = (without: (now: Chosen) => Chosen) => {
    setKept(without);
    setChosen(without);
  };

  return {
    ...chosen,
    lastTouched,
    touch,
    isChanged: keyOf(chosen) !== keyOf(kept),
    /** Moves it to the end, with one value. */
    choose: (entity: Named, value: ValueOf) =>
      setChosen((now) => {
        const { entities, values } = withoutOwner(now, entity.id);
        return { entities: [...entities, entity], values: [...values, value] };
      }),
    unchoose: (id: number) => setChosen((now) => withoutOwner(now, id)),
    closeValue: (value: ValueOf) => setChosen((now) => withoutValue(now, value)),
    forgetEntity: (id: number) => forget((now) => withoutOwner(now, id)),
    forgetValue: (value: ValueOf) => forget((now) => withoutValue(now, value)),
    replaceValue: (former: ValueOf, value: ValueOf) =>
      setChosen((now) => ({
        ...now,
        values: now.values.map((one) => (one.id === former.id && one.owner === former.owner ? value : one)),
      })),
    renameEntity: (entity: Named) =>
      setChosen((now) => ({ ...now, entities: now.entities.map((one) => (one.id === entity.id ? entity : one)) })),
  };
}
