/** Digits laid into a mask: `[000]` takes three of them, every character outside brackets stands as it is. */
export function applyMask(mask: string, text: string): string {
  let result = "";
  let used = 0;
  const digits = digitsOf(text);
  for (const { isSlot, character } of placesOf(mask)) {
    if (used === digits.length) break;
    result += isSlot ? digits[used++] : character;
  }
  return result;
}

export const digitsOf = (text: string) => text.replace(/\D/g, "");

/** What an empty field shows while it waits for the first digit, such as the "+" of a phone number. */
export const prefixOf = (mask: string) => mask.slice(0, mask.indexOf("["));

/** Where the caret stands in a masked text after so many of its digits. */
export function caretAfter(digitCount: number, masked: string): number {
  const firstDigit = masked.search(/\d/);
  if (firstDigit < 0) return masked.length;
  let place = firstDigit;
  for (let left = digitCount; left > 0 && place < masked.length; place++) if (/\d/.test(masked.charAt(place))) left--;
  return place;
}

interface Edit {
  /** The masked text before the change, and what the user made of it. */
  before: string;
  after: string;
  /** Where the caret stands in `after`, and whether the key was one that deletes what follows it. */
  caret: { place: number; isForward?: boolean };
  createMask: (digits: string) => string;
}

/** The digits that a change leaves, and how many of them stand before the caret. */
export function editMasked({ before, after, caret, createMask }: Edit) {
  const old = digitsOf(before);
  const head = digitsOf(after.slice(0, caret.place));
  const tail = digitsOf(after.slice(caret.place));

  // Deleting a bracket or blank of the mask means the digit beside it.
  if (head + tail === old && after.length < before.length) {
    const kept = caret.isForward ? head : head.slice(0, -1);
    return { digits: kept + (caret.isForward ? tail.slice(1) : tail), digitsBeforeCaret: kept.length };
  }

  // What is typed between other digits never pushes the last ones out.
  const added = head.length + tail.length - old.length;
  const isInsertion = old !== "" && added > 0 && head.slice(0, -added) + tail === old;
  const free = isInsertion ? Math.max(0, slotsOf(createMask(old)) - old.length) : added;
  const kept = added > free ? head.slice(0, free - added) : head;
  const digits = kept + tail;
  return { digits: digits.slice(0, slotsOf(createMask(digits))), digitsBeforeCaret: kept.length };
}

const slotsOf = (mask: string) => placesOf(mask).filter((place) => place.isSlot).length;

function placesOf(mask: string) {
  let isSlot = false;
  return [...mask].flatMap((character) => {
    if (character === "[" || character === "]") {
      isSlot = character === "[";
      return [];
    }
    return [{ isSlot, character }];
  });
}
