/** Fills digits into a mask: `[000]` takes three of them, and characters outside brackets stay as they are. */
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

/** The caret's position in a masked text after that many digits. */
export function caretAfter(digitCount: number, masked: string): number {
  const firstDigit = masked.search(/\d/);
  if (firstDigit < 0) return masked.length;
  let place = firstDigit;
  for (let left = digitCount; left > 0 && place < masked.length; place++) if (/\d/.test(masked.charAt(place))) left--;
  return place;
}

interface Edit {
  /** The masked text before the change, and the text with the change. */
  before: string;
  after: string;
  /** The caret's position in `after`. `isForward`: the Delete key, which removes what follows the caret. */
  caret: { place: number; isForward?: boolean };
  createMask: (digits: string) => string;
}

/** The digits after a change, and how many of them are before the caret. */
export function editMasked({ before, after, caret, createMask }: Edit) {
  const old = digitsOf(before);
  const head = digitsOf(after.slice(0, caret.place));
  const tail = digitsOf(after.slice(caret.place));

  // Deleting a character of the mask deletes the digit beside it.
  if (head + tail === old && after.length < before.length) {
    const kept = caret.isForward ? head : head.slice(0, -1);
    return { digits: kept + (caret.isForward ? tail.slice(1) : tail), digitsBeforeCaret: kept.length };
  }

  // Digits typed into a full number are dropped, so that its last digits stay.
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
