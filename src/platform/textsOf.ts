/** Only the string values of a notification's data: all others were added by the phone. */
export const textsOf = (record: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(record).filter((entry): entry is [string, string] => typeof entry[1] === "string"));
