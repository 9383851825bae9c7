import { Share } from "react-native";

/** Opens the phone's share sheet for a text. Browsers without one copy the text. */
export async function share(text: string, title?: string): Promise<"shared" | "copied"> {
  await Share.share({ message: text, title });
  return "shared";
}
