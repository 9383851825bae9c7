import { strings } from "@/texts/strings";

/** The name of a client type. That of "Client::Individual" has the key "individualClient". */
export function getStringNameForTitle(type = "") {
  const [kind = "", ...owners] = type.split("::").reverse();
  const name = strings[[kind.toLowerCase(), ...owners].join("") as keyof typeof strings];
  return typeof name === "string" ? name : kind;
}
