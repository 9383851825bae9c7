import { AccountProfileSettingsScreen } from "@/screens/account/AccountProfileSettingsScreen";
import { AccountsScreen } from "@/screens/account/AccountsScreen";
import { AppSettingsScreen } from "@/screens/account/AppSettingsScreen";
import { AuthLoadingScreen } from "@/screens/account/AuthLoadingScreen";
import { ActivationDialogScreen } from "@/screens/account/activation/ActivationDialogScreen";
import { CodeBiometricScreen } from "@/screens/account/CodeBiometricScreen";
import { EntrySettingsScreen } from "@/screens/account/EntrySettingsScreen";
import { AvailableSalesChannelsScreen, HomeScreen, NotificationsScreen } from "@/screens/account/home/homeScreensIndex";
import { LoginScreen } from "@/screens/account/LoginScreen";
import { MainScreen } from "@/screens/account/MainScreen";
import { PushOrdersSettingsScreen } from "@/screens/account/PushOrdersSettingsScreen";
import { PushSettingsScreen } from "@/screens/account/PushSettingsScreen";
import { ShopCardSettingsScreen } from "@/screens/account/ShopCardSettingsScreen";
import { UsersScreen } from "@/screens/account/UsersScreen";
import { WebsiteChannelScreen } from "@/screens/account/WebsiteChannelScreen";
import { strings } from "@/texts/strings";
import { accept, acceptWhileSet, header, titleOfParams } from "../options";

// `RootBackground` is visible behind these screens.
const bare = { background: "transparent", animation: "none" } as const;

/** The choice of a user and a store, both signed in and signed out. */
const savedRoutes = {
  Users: { getComponent: () => UsersScreen, options: header(strings.authorization.savedUsers) },
  Accounts: { getComponent: () => AccountsScreen, options: header(strings.authorization.shops) },
};

export const signInRoutes = {
  Auth: { getComponent: () => AuthLoadingScreen, options: bare },
  Main: { getComponent: () => MainScreen, options: bare },
  Login: { getComponent: () => LoginScreen, options: header(strings.authorization.loginTitle) },
  ...savedRoutes,
};

/** Opens above the tabs. */
export const codeRoutes = {
  CreateCodeScreen: { getComponent: () => CodeBiometricScreen },
};

export const activationRoutes = {
  ActivationDialog: { getComponent: () => ActivationDialogScreen },
  Accounts: savedRoutes.Accounts,
};

export const homeRoutes = {
  // A constant, so that the stack goes back to it instead of opening a second one.
  Home: { getComponent: () => HomeScreen, getId: () => "Home" },
  Notifications: {
    getComponent: () => NotificationsScreen,
    options: header(strings.notifications.screenHeader, { right: acceptWhileSet }),
  },
  AccountProfileSettings: {
    getComponent: () => AccountProfileSettingsScreen,
    options: header(strings.profileAndAccount),
  },
  ...savedRoutes,
  AppSettings: { getComponent: () => AppSettingsScreen, options: header(strings.settings.settings) },
  PushSettings: { getComponent: () => PushSettingsScreen, options: header(strings.pushNotifications) },
  PushOrdersSettings: { getComponent: () => PushOrdersSettingsScreen, options: header(strings.pushSettings.orders) },
  EntrySettings: { getComponent: () => EntrySettingsScreen, options: header(strings.entrySettings.appLogin) },
  WebsiteChannel: { getComponent: () => WebsiteChannelScreen, options: header(strings.website) },
  AvailableSalesChannels: {
    getComponent: () => AvailableSalesChannelsScreen,
    options: header(strings.salesChannels.channels),
  },
  ShopCardSettings: { getComponent: () => ShopCardSettingsScreen, options: header(titleOfParams, { right: accept }) },
};
