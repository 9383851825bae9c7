import { getInstallReferrerAsync } from "expo-application";

/** The install referrer of Google Play; undefined on iOS. */
export const referrer = async (): Promise<string | undefined> => (await getInstallReferrerAsync()) || undefined;
