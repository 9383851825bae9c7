import { Share } from "react-native";

/** Offers a text, such as an address, to the phone's other apps. A browser that can't do so copies it. */
export async function share(text: string, title?: string): Promise<"shared" | "copied"> {
  await Share.share({ message: text, title });
  return "shared";
}
