import Constants from "expo-constants";

/** What a build is told: service addresses and keys. A build that is told nothing talks to the demo services. */
export const settings = Constants.expoConfig?.extra as import("../../app.config").Settings;
