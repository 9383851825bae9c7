import Constants from "expo-constants";

/** The build's service addresses and keys, from app.config.ts. By default they lead to the sample services. */
export const settings = Constants.expoConfig?.extra as import("../../app.config").Settings;
