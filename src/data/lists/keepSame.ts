/** Returns the answer, but with the known objects wherever they are equal: only what has changed renders again. */
export function keepSame<Value>(known: unknown, answer: Value): Value {
  if (!isCompound(known) || !isCompound(answer) || Array.isArray(known) !== Array.isArray(answer)) return answer;
  const names = Object.keys(answer);
  const parts = names.map((name) => keepSame(known[name], answer[name]));
  const isSame =
    names.length === Object.keys(known).length &&
    parts.every((part, at) => Object.is(part, known[names[at] as string]));
  if (isSame) return known as Value;
  return (Array.isArray(answer) ? parts : Object.fromEntries(names.map((name, at) => [name, parts[at]]))) as Value;
}

const isCompound = (value: unknown): value is Record<string, unknown> => typeof value === "object" && value !== null;
