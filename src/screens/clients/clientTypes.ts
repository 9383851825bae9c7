import { strings } from "@/texts/strings";

/** How a client type is called: "Client::Individual" has its name under "individualClient". */
export function getStringNameForTitle(type = "") {
  const [kind = "", ...owners] = type.split("::").reverse();
  const name = strings[[kind.toLowerCase(), ...owners].join("") as keyof typeof strings];
  return typeof name === "string" ? name : kind;
}
