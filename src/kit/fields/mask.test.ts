import {
  dateFormat,
  dateMask,
  phoneInternationalFormat,
  phoneInternationalMask,
  twoFactorCodeMask,
} from "./inputMasks";
import { applyMask, caretAfter, digitsOf, editMasked } from "./mask";

test.each([
  ["", "+[000000000000000]"],
  ["+79991234567", "+[0] ([000]) [000]-[00]-[00]"],
  ["77011234567", "+[0] ([000]) [000]-[00]-[00]"],
  ["89991234567", "[0] ([000]) [000]-[00]-[00]"],
  ["3491123456", "+[00] ([00]) [000]-[00]-[00]"],
  ["349112345678", "+[00] ([000]) [000]-[00]-[00]"],
  ["380441234567", "+[000] ([00]) [000]-[00]-[00]"],
  ["+375291234567", "+[000] ([00]) [000]-[00]-[00]"],
  ["3804412345678", `+[${"0".repeat(40)}]`],
  ["+7 (999) 123-45-67", `+[${"0".repeat(40)}]`],
])("the mask of the phone number %p is %p", (number, mask) => {
  expect(phoneInternationalMask(number)).toBe(mask);
});

test.each([
  ["", ""],
  ["89991234567", "+79991234567"],
  ["+89991234567", "+79991234567"],
  ["79991234567", "+79991234567"],
  ["+34911234567", "+34911234567"],
  ["+8613800138000", "+8613800138000"],
  ["819012345678", "+819012345678"],
])("the phone number %p is stored as %p", (typed, stored) => {
  expect(phoneInternationalFormat(typed)).toBe(stored);
});

test.each([
  ["8613812345678", "+8613812345678"],
  ["89991234567", "+79991234567"],
])("the phone number %p is stored as %p, also if it is stored with each digit", (digits, stored) => {
  expect([...digits].reduce((typed, digit) => phoneInternationalFormat(digitsOf(typed) + digit), "")).toBe(stored);
});

test.each([
  ["", ""],
  ["1", "1.."],
  ["0102", "01.02."],
  ["01022030", "01.02.2030"],
])("the date %p is stored as %p", (typed, stored) => {
  expect(dateFormat(typed)).toBe(stored);
});

test.each([
  [phoneInternationalMask("79991234567"), "+79991234567", "+7 (999) 123-45-67"],
  [phoneInternationalMask("79"), "79", "+7 (9"],
  [phoneInternationalMask("442079460958"), "+44 20 7946 0958", "+442079460958"],
  [twoFactorCodeMask(), "123456", "123 456"],
  [dateMask(), "010", "01.0"],
  [dateMask(), "", ""],
])("in the mask %p, %p reads %p", (mask, text, masked) => {
  expect(applyMask(mask, text)).toBe(masked);
});

// The caret is written as "|".
test.each([
  ["typing at the end", "+7 (999) 1", "+7 (999) 12|", "+7 (999) 12|"],
  ["typing between digits", "+7 (999) 123", "+7 (95|99) 123", "+7 (95|9) 912-3"],
  ["typing into a full number", "+7 (999) 123-45-67", "+7 (9995|) 123-45-67", "+7 (999|) 123-45-67"],
  ["a paste that fits in part", "+7 (999) 123-45-6", "+7 (999) 555|123-45-6", "+7 (999) 5|12-34-56"],
  ["a paste over everything", "+7 (999) 123-45-67", "+44 20 7946 0958|", "+442079460958|"],
  ["a paste into the empty field", "+", "+8 (999) 123-45-67|", "8 (999) 123-45-67|"],
  ["deleting a digit", "+7 (999) 123", "+7 (99|) 123", "+7 (99|1) 23"],
  ["deleting over a blank", "+7 (999) 123", "+7 (999)|123", "+7 (99|1) 23"],
  ["deleting the last digit", "+7", "+|", "|"],
])("%s", (_, before, changed, expected) => {
  const place = changed.indexOf("|");
  const edit = editMasked({
    before,
    after: changed.replace("|", ""),
    caret: { place },
    createMask: phoneInternationalMask,
  });
  const text = applyMask(phoneInternationalMask(edit.digits), edit.digits);
  const caret = caretAfter(edit.digitsBeforeCaret, text);
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(expected);
});

test("the Delete key over a blank removes the digit after it", () => {
  const caret = { place: 8, isForward: true };
  expect(
    editMasked({ before: "+7 (999) 123", after: "+7 (999)123", caret, createMask: phoneInternationalMask }),
  ).toEqual({
    digits: "799923",
    digitsBeforeCaret: 4,
  });
});
