import { AuthLoadingScreen } from "@/screens/account/AuthLoadingScreen";
import { strings } from "@/texts/strings";
import { later } from "../later";
import { accept, acceptWhileSet, header, titleOfParams } from "../options";

// The background picture of the root shows through.
const bare = { background: "transparent" };

/** Users and their stores are chosen signed in and signed out. */
const savedRoutes = {
  Users: { component: later("UsersScreen"), options: header(strings.authorization.savedUsers) },
  Accounts: { component: later("AccountsScreen"), options: header(strings.authorization.shops) },
};

export const signInRoutes = {
  Auth: { getComponent: () => AuthLoadingScreen, options: bare },
  Main: { component: later("MainScreen"), options: bare },
  Login: { component: later("LoginScreen"), options: header(strings.authorization.loginTitle) },
  ...savedRoutes,
};

/** Lies above the tabs. */
export const codeRoutes = {
  CreateCodeScreen: { component: later("CodeBiometricScreen") },
};

export const activationRoutes = {
  ActivationDialog: { component: later("ActivationDialogScreen") },
  Accounts: savedRoutes.Accounts,
};

export const homeRoutes = {
  Home: { component: later("HomeScreen") },
  Notifications: {
    component: later("NotificationsScreen"),
    options: header(strings.notifications.screenHeader, { right: acceptWhileSet }),
  },
  AccountProfileSettings: {
    component: later("AccountProfileSettingsScreen"),
    options: header(strings.profileAndAccount),
  },
  ...savedRoutes,
  AppSettings: { component: later("AppSettingsScreen"), options: header(strings.settings.settings) },
  PushSettings: { component: later("PushSettingsScreen"), options: header(strings.pushNotifications) },
  PushOrdersSettings: { component: later("PushOrdersSettingsScreen"), options: header(strings.pushSettings.orders) },
  EntrySettings: { component: later("EntrySettingsScreen"), options: header(strings.entrySettings.appLogin) },
  WebsiteChannel: { component: later("WebsiteChannelScreen"), options: header(strings.website) },
  AvailableSalesChannels: {
    component: later("AvailableSalesChannelsScreen"),
    options: header(strings.salesChannels.channels),
  },
  ShopCardSettings: { component: later("ShopCardSettingsScreen"), options: header(titleOfParams, { right: accept }) },
};
