import { device } from "@/platform/device";
import { englishStrings } from "./en";
import { russianStrings } from "./ru";
import type { Texts } from "./texts";

type Strings = Texts<typeof englishStrings> & { createImageNoAccess?: string };

type Language = "en-US" | "ru" | "en";

const currentLanguage = chooseLanguage(device.languageTag);

/** All visible texts, in the language that the phone had when the app started. */
export const strings: Strings & { currentLanguage: Language } = {
  ...(currentLanguage === "ru" ? russianStrings : englishStrings),
  currentLanguage,
};

/** For texts of which only some take a value, such as the currency symbol. */
export function formatString<Value>(entry: string | ((value: Value) => string), value: Value): string {
  return typeof entry === "function" ? entry(value) : entry;
}

/** The error for a refused action, such as "update" of "orders". */
export function localizeNoAccessError(verb: string, resource: string): string {
  const texts: Record<string, unknown> = strings;
  const text = texts[`${verb}${resource.split("_").map(generalize).join("")}NoAccess`];
  return typeof text === "string" && text ? text : strings.noAccess;
}

/** "orders" becomes "Orders". */
export function generalize(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

function chooseLanguage(tag: string): Language {
  const [language] = tag.split("-");
  if (language === "ru") return "ru";
  return language === "en" && tag !== "en-US" ? "en" : "en-US";
}
