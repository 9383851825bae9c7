import type { ExpoConfig } from "expo/config";
import { version } from "./package.json";

const env = process.env;

/** The host of the sample services. Phones need a name that resolves to the computer, see scripts/start.ts. */
export const samplesHost = env.SAMPLES_HOST || "localhost:4010";

/** The settings that a build for real services needs, with the values of the demo build. */
const demo = {
  AUTH_DOMAIN: `http://accounts.${samplesHost}`,
  MESSENGERS_DOMAIN: `http://messages.${samplesHost}`,
  MESSENGERS_SOCKET: `ws://socket.${samplesHost}/cable?`,
  TICKETS_DOMAIN: `http://tickets.${samplesHost}`,
  ADDRESS_SUGGESTIONS_DOMAIN: `http://addresses.${samplesHost}`,
  TARVELO_WEBSITE_DOMAIN: `http://site.${samplesHost}`,
  SITE_PICTURES_DOMAIN: `http://site.${samplesHost}`,
  WIDGETS_HOST: `widgets.${samplesHost}`,
  STORE_HOST_SUFFIX: `stores.${samplesHost}`,
  OZON_PORTAL: `http://outside.${samplesHost}/ozon`,
  WILDBERRIES_PORTAL: `http://outside.${samplesHost}/wildberries`,
  DEFAULT_PLAN_HANDLE: "start",
  DEFAULT_THEME_ID: "1",
  EXAMPLE_EMAIL: "info@your-store.example",
  NO_REPLY_EMAIL: "no-reply@tarvelo.example",
};

const missing = Object.keys(demo).filter((name) => !env[name]);
if (env.AUTH_DOMAIN && missing.length) {
  throw new Error(`A build for real services needs settings of its own. These are missing: ${missing.join(", ")}`);
}

/** All settings, from the environment. Without AUTH_DOMAIN the build is a demo build. */
const settings = {
  demo: !env.AUTH_DOMAIN,
  storeScheme: env.AUTH_DOMAIN ? "https" : "http",
  ...(Object.fromEntries(Object.entries(demo).map(([name, value]) => [name, env[name] || value])) as typeof demo),
  DEFAULT_THEME_ID: Number(env.DEFAULT_THEME_ID || demo.DEFAULT_THEME_ID),
  JIVO_WIDGET_ID: env.JIVO_WIDGET_ID ?? "",
  VIDEO_SITE: env.AUTH_DOMAIN ? "https://www.youtube.com" : `http://outside.${samplesHost}/videos`,
  MIXPANEL_TOKEN: env.MIXPANEL_TOKEN ?? "",
  BUGSNAG_API_KEY: env.BUGSNAG_API_KEY ?? "",
  APP_STORE_ID: env.APP_STORE_ID ?? "",
  YANDEX_MAPS_HOST: env.YANDEX_MAPS_HOST ?? "yandex.ru",
  GOOGLE_MAPS_HOST: env.GOOGLE_MAPS_HOST ?? "www.google.com",
};

export type Settings = typeof settings;

const textFont = {
  regular: "./node_modules/@expo-google-fonts/golos-text/400Regular/GolosText_400Regular.ttf",
  medium: "./node_modules/@expo-google-fonts/golos-text/500Medium/GolosText_500Medium.ttf",
};
const iconFont = "./assets/fonts/TarveloIcons.ttf";

/** The app stores take only a higher build number than the last: version 1.4.2 is 10402. */
const [major = 0, minor = 0, patch = 0] = version.split(".").map(Number);
const buildNumber = Number(env.BUILD_NUMBER || major * 10_000 + minor * 100 + patch);

/** Firebase's files for the two phones. A build without them does without pushes, analytics and Crashlytics. */
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICES_PLIST } = env;

const config: ExpoConfig = {
  name: "Tarvelo",
  slug: "tarvelo",
  scheme: "tarvelo",
  version,
  orientation: "portrait",
  icon: "./assets/icon.png",
  ios: {
    bundleIdentifier: "app.tarvelo.mobile",
    buildNumber: String(buildNumber),
    appleTeamId: env.APPLE_TEAM_ID,
    supportsTablet: false,
    // Answers the question about encryption at each upload: HTTPS and encrypting the app's own data are exempt.
    config: { usesNonExemptEncryption: false },
    googleServicesFile: GOOGLE_SERVICES_PLIST,
    infoPlist: {
      CFBundleAllowMixedLocalizations: true,
      LSApplicationQueriesSchemes: ["maps", "tel", "mailto"],
      NSCameraUsageDescription: "Scan codes and take pictures for your store and your chats.",
      NSMicrophoneUsageDescription: "Record voice messages and videos for your customers.",
      NSPhotoLibraryUsageDescription: "Choose pictures and videos for your store and your chats.",
      NSPhotoLibraryAddUsageDescription: "Save pictures from your store and your chats.",
      NSFaceIDUsageDescription: "Open the app without typing the entry code.",
    },
  },
  locales: {
    ru: {
      ios: {
        NSCameraUsageDescription: "Сканируйте коды и делайте снимки для магазина и чатов.",
        NSMicrophoneUsageDescription: "Записывайте голосовые сообщения и видео для клиентов.",
        NSPhotoLibraryUsageDescription: "Выбирайте фото и видео для магазина и чатов.",
        NSPhotoLibraryAddUsageDescription: "Сохраняйте фото из магазина и чатов.",
        NSFaceIDUsageDescription: "Входите в приложение без кода.",
      },
    },
  },
  android: {
    package: "app.tarvelo.mobile",
    versionCode: buildNumber,
    allowBackup: false,
    blockedPermissions: [
      // For React Native's error overlay. Only debug builds need it, and their own manifest has it.
      "android.permission.SYSTEM_ALERT_WINDOW",
      // Otherwise Firebase reads the phone's advertising id.
      "com.google.android.gms.permission.AD_ID",
      "android.permission.ACCESS_ADSERVICES_AD_ID",
    ],
    googleServicesFile: GOOGLE_SERVICES_JSON,
    adaptiveIcon: {
      foregroundImage: "./assets/adaptive-icon.png",
      monochromeImage: "./assets/adaptive-icon.png",
      backgroundColor: "#498CE9",
    },
  },
  web: { bundler: "metro", output: "single", favicon: "./assets/icon.png" },
  experiments: { reactCompiler: true },
  plugins: [
    [
      "expo-font",
      {
        ios: { fonts: [textFont.regular, textFont.medium, iconFont] },
        android: {
          fonts: [
            {
              fontFamily: "Golos Text",
              fontDefinitions: [
                { path: textFont.regular, weight: 400 },
                { path: textFont.medium, weight: 500 },
              ],
            },
            { fontFamily: "tarvelo-icons", fontDefinitions: [{ path: iconFont, weight: 400 }] },
          ],
        },
      },
    ],
    // The same logo as in `RootBackground`, which follows the splash screen.
    [
      "expo-splash-screen",
      { image: "./assets/background/tarvelo_logo.png", imageWidth: 150, backgroundColor: "#ffffff" },
    ],
    "expo-secure-store",
    "expo-localization",
    "expo-camera",
    "expo-image-picker",
    ["expo-audio", { enableBackgroundPlayback: false }],
    "expo-local-authentication",
    ["expo-notifications", { icon: "./assets/notice-icon.png", enableBackgroundRemoteNotifications: true }],
    ...(GOOGLE_SERVICES_JSON || GOOGLE_SERVICES_PLIST
      ? ["@react-native-firebase/app", "@react-native-firebase/crashlytics"]
      : []),
    "./scripts/nativeProject.js",
  ],
  extra: settings,
};

export default config;
