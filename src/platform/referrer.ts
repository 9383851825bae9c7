import { getInstallReferrerAsync } from "expo-application";

/** Where the app's installation came from, as Android's store tells it. */
export const referrer = async (): Promise<string | undefined> => (await getInstallReferrerAsync()) || undefined;
