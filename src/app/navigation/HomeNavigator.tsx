import { createStackNavigator } from "@react-navigation/stack";
import { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
import { AccountProfileSettingsScreen } from "@/screens/account/AccountProfileSettingsScreen";
import { AccountsScreen } from "@/screens/account/AccountsScreen";
import { AppSettingsScreen } from "@/screens/account/AppSettingsScreen";
import { EntrySettingsScreen } from "@/screens/account/EntrySettingsScreen";
import { AvailableSalesChannelsScreen, HomeScreen, NotificationsScreen } from "@/screens/account/home/homeScreensIndex";
import { PushOrdersSettingsScreen } from "@/screens/account/PushOrdersSettingsScreen";
import { PushSettingsScreen } from "@/screens/account/PushSettingsScreen";
import { ShopCardSettingsScreen } from "@/screens/account/ShopCardSettingsScreen";
import { UsersScreen } from "@/screens/account/UsersScreen";
import { WebsiteChannelScreen } from "@/screens/account/WebsiteChannelScreen";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { accept, acceptWhileSet, header, noHeader, stackOptions, titleOfParams } from "./options";

const Stack = createStackNavigator();

export function HomeNavigator() {
  return (
    <Stack.Navigator initialRouteName="Home" screenOptions={stackOptions(colors.screenBackground)}>
      <Stack.Screen name="Home" getComponent={() => HomeScreen} options={noHeader} />
      <Stack.Screen
        name="Notifications"
        getComponent={() => NotificationsScreen}
        options={header(strings.notifications.screenHeader, { right: acceptWhileSet })}
      />
      <Stack.Screen
        name="AccountProfileSettings"
        getComponent={() => AccountProfileSettingsScreen}
        options={header(strings.profileAndAccount)}
      />
      <Stack.Screen name="Users" getComponent={() => UsersScreen} options={header(strings.authorization.savedUsers)} />
      <Stack.Screen name="Accounts" getComponent={() => AccountsScreen} options={header(strings.authorization.shops)} />
      <Stack.Screen
        name="AppSettings"
        getComponent={() => AppSettingsScreen}
        options={header(strings.settings.settings)}
      />
      <Stack.Screen
        name="PushSettings"
        getComponent={() => PushSettingsScreen}
        options={header(strings.pushNotifications)}
      />
      <Stack.Screen
        name="PushOrdersSettings"
        getComponent={() => PushOrdersSettingsScreen}
        options={header(strings.pushSettings.orders)}
      />
      <Stack.Screen
        name="EntrySettings"
        getComponent={() => EntrySettingsScreen}
        options={header(strings.entrySettings.appLogin)}
      />
      <Stack.Screen name="WebsiteChannel" getComponent={() => WebsiteChannelScreen} options={header(strings.website)} />
      <Stack.Screen name="WebViewBo" getComponent={() => WebViewBoScreen} options={header(titleOfParams)} />
      <Stack.Screen
        name="AvailableSalesChannels"
        getComponent={() => AvailableSalesChannelsScreen}
        options={header(strings.salesChannels.channels)}
      />
      <Stack.Screen
        name="ShopCardSettings"
        getComponent={() => ShopCardSettingsScreen}
        options={header(titleOfParams, { right: accept })}
      />
    </Stack.Navigator>
  );
}
