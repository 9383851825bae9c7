import { strings } from "@/texts/strings";

/** Whether the typed text is meant as an e-mail address. Anything else counts as a phone number. */
export const isEmail = (text: string) => /[a-zA-Zа-яА-Я@]/.test(text);

const email =
  /^(?![_.-])((?![_.-][_.-])[a-zA-Z\d_.-]){0,63}[a-zA-Z\d]@((?!-)((?!--)[a-zA-Z\d-]){0,63}[a-zA-Z\d]\.){1,2}([a-zA-Z]{2,14}\.)?[a-zA-Z]{2,14}$/;

export const validateEmail = (text: string) => email.test(text) || strings.emailError;
