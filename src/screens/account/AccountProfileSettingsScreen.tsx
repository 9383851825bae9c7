/*
 * Shows a menu of pages and settings above two buttons, for changing the user and for logging out.
 * The entries for back office pages get their title and press handler from one helper, and share a
 * callback that watches where the web view goes. Opening the back office outside that view and
 * logging out each have their own `useRunOnce`.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { mayEndSession } from "@/core/navigation/askToLeave";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import { AUTH_DOMAIN, hostOf } from "@/core/requests/addresses";
import { getAccount } from "@/core/session/accountRequests";
import { startLogoutWithBackend } from "@/core/session/signOut";
import { useAppDispatch } from "@/core/state";
import { MenuList } from "@/kit/rows/MenuList";
import { FilledButton } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/**
 * Merges this screen into the shared `Routes` interface; `undefined` means that it takes no
 * parameters.
 */
declare module "@/core/navigation" {
  interface Routes {
    AccountProfileSettings: undefined;
  }
}

/** The menu of the user's profile, the back office and the app's settings, with "Change user" and "Log out". */
export function AccountProfileSettingsScreen({ navigation }: ScreenProps<"AccountProfileSettings">) {
  const dispatch = useAppDispatch();
  const [, openOnce] = useRunOnce();
  const [isLeaving, leaveOnce] = useRunOnce();
  const isIos = device.os === "ios";

  // Users change their own data on the pages of the accounts service, so the app loads it again.
  const navigationCallback = ({ url }: { url: string }) => {
    // Only the host is compared, so any path on that service triggers the request. If the request
    // fails, the failure is ignored.
    if (hostOf(url) === hostOf(AUTH_DOMAIN)) dispatch(getAccount()).catch(() => undefined);
  };
  // Returns part of a menu entry, to be spread into it; the entry itself adds the icon and, where
  // needed, `isHidden`.
  const page = (title: string, path: string) => ({
    title,
    onPress: () => navigation.navigate("WebViewBo", { title, path, navigationCallback }),
  });
  const openOffice = () => openOnce(() => dispatch(openBackOfficePath("home")));
  const logOut = async () => {
    // The order matters: `mayEndSession` has to answer before anything is ended, and with a false
    // answer the logout never starts. Both steps run inside `leaveOnce`, so `isLeaving` belongs to
    // the question as well as to the logout.
    if (await dispatch(mayEndSession())) await dispatch(startLogoutWithBackend());
  };
  const openSettings = () => navigation.navigate("AppSettings");

  return (
    <ScrollView>
      <MenuList
        entries={[
          { icon: "user-circle-gear", ...page(strings.goToProfileButton, "/admin2/profile") },
          { icon: "clipboard-text", ...page(strings.goToInvoicesButton, "/admin2/invoices"), isHidden: isIos },
          { icon: "users", ...page(strings.goToUsersButton, "/admin2/users") },
          { icon: "external-link", title: strings.openBO, onPress: openOffice, isHidden: isIos },
          { icon: "settings-2", title: strings.settings.settings, onPress: openSettings },
        ]}
      />
      <View style={styles.buttons}>
        <FilledButton text={strings.authorization.changeUser} onPress={() => navigation.navigate("Users")} />
        <FilledButton
          text={strings.authorization.logout}
          onPress={() => leaveOnce(logOut)}
          fetching={isLeaving}
          disabled={isLeaving}
          buttonStyle={{ backgroundColor: colors.filledButtonDisabled }}
          textStyle={{ color: colors.text }}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 12, paddingVertical: 24 } });
