import { Linking } from "react-native";
import { createArrivals } from "./arrivals";
import { presence } from "./presence";

/** Opens a URL outside the app (a web page, a phone number, a map), once the app is in front and unlocked. */
export const openUrl = async (url: string): Promise<void> => {
  await presence.wait();
  await Linking.openURL(url);
};

export const canOpenUrl = (url: string): Promise<boolean> => Linking.canOpenURL(url);

const links = createArrivals<string>();
Linking.addEventListener("url", ({ url }) => links.arrived(url));

/** The link that started the app, or that opened it after a push had started it in the background. */
export const getInitialLink = async (): Promise<string | undefined> =>
  links.takeWaiting() ?? (await Linking.getInitialURL()) ?? undefined;

/** Links that arrive while the app runs. */
export const onLink = (listener: (url: string) => void) => links.on(listener);
