/*
 * Checks how typed text is told apart as e-mail or phone, and which addresses are accepted.
 */
import { strings } from "@/texts/strings";
import { isEmail, validateEmail } from "./identifier";

test.each([
  ["+7 (900) 123-45-67", false],
  ["ё", false],
  ["анна", true],
  ["@", true],
])("%s is meant as an e-mail address: %s", (text, expected) => expect(isEmail(text)).toBe(expected));

// A false here stands for the error text, which the validator returns instead. The part before the
// @ may have 64 characters at most.
test.each([
  ["anna.b-c_d@mail.example", true],
  ["a@b.co.uk.example", true],
  ["anna", false],
  ["anna@mail", false],
  ["anna@a.b.c.d.example", false],
  [".anna@mail.example", false],
  ["an..na@mail.example", false],
  ["anna+shop@mail.example", false],
  ["anna@-mail.example", false],
  [`${"a".repeat(65)}@mail.example`, false],
])("%s is an e-mail address: %s", (text, expected) => expect(validateEmail(text)).toBe(expected || strings.emailError));
