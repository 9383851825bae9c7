import { Share } from "react-native";

/** Offers a text, such as an address, to the phone's other apps. */
export async function share(text: string, title?: string) {
  await Share.share({ message: text, title });
}
