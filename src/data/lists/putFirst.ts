/** Returns the list with this entry moved or added to the top. */
export const putFirst = <Entry>(entry: Entry, list: readonly Entry[]): Entry[] => [
  entry,
  ...list.filter((other) => other !== entry),
];
