import { Linking } from "react-native";

/** Opens an address outside the app: a web page, a phone number, a map. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

export const canOpenUrl = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** The link that started the app. */
export const getInitialLink = async (): Promise<string | undefined> => (await Linking.getInitialURL()) ?? undefined;

/** Links that arrive while the app runs. */
export function onLink(listener: (url: string) => void) {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
  return () => subscription.remove();
}
