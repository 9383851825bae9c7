/** The list with this entry at its head, and nowhere else. */
export const putFirst = <Entry>(entry: Entry, list: readonly Entry[]): Entry[] => [
  entry,
  ...list.filter((other) => other !== entry),
];
