import { DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { Platform } from "react-native";
import { getCurrentRoute, navigationRef } from "@/core/navigation";
import { isNewStore, selectCurrentAccount } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { onBack } from "@/platform/back";
import { afterFirstPicture } from "@/platform/firstPicture";
import { keyboard } from "@/platform/keyboard";
import { ActivationDialogNavigator } from "./ActivationDialogNavigator";
import { BottomNavigator } from "./BottomNavigator";
import { LoginNavigator } from "./LoginNavigator";
import { Group, Screen, StackNavigator } from "./navigators";
import { onStateChange } from "./onStateChange";
import { codeRoutes } from "./routes/account";
import { editorRoutes } from "./routes/catalogue";
import type { ScreenOptions } from "./ScreenFrame";
import { screensOf } from "./screensOf";

// On phones, the navigation container handles the back button itself, and an open keyboard before it. This handler is the
// oldest one, so that screens and sheets come first.
if (Platform.OS === "web") {
  onBack(() => {
    if (keyboard.isShown()) keyboard.hide();
    else if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
    else return false;
    return true;
  });

  // The container would set the page's title several times before the first render, which is slow.
  let callOff = () => {};
  navigationRef.addListener("options", () => {
    callOff();
    callOff = afterFirstPicture(() => {
      const title =
        (navigationRef.getCurrentOptions() as ScreenOptions | undefined)?.title ?? getCurrentRoute()?.name ?? "";
      if (document.title !== title) document.title = title;
    });
  });
}

/** Transparent, so that `RootBackground` is visible behind screens without a background. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: "transparent" } };

/** Sign-in, the questionnaire of a new store, or the signed-in app. */
export function AppNavigator() {
  const isSignedIn = useTypeSelector(({ loginData }) => loginData.isAuthenticated || loginData.isPresumed);
  const sessionNumber = useTypeSelector((state) => state.loginData.sessionNumber);
  const isNew = useTypeSelector((state) => isNewStore(selectCurrentAccount(state)));

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      onStateChange={onStateChange}
      documentTitle={{ enabled: false }}
    >
      <StackNavigator screenOptions={{ animation: "none" }}>
        {/* The key resets all navigators at the end of a session. */}
        <Group navigationKey={String(sessionNumber)}>
          {!isSignedIn ? (
            <Screen name="LoginNavigation" getComponent={() => LoginNavigator} />
          ) : isNew ? (
            <Screen name="ActivationDialogNavigation" getComponent={() => ActivationDialogNavigator} />
          ) : (
            <>
              <Screen name="BottomNavigation" getComponent={() => BottomNavigator} />
              {screensOf({ ...codeRoutes, ...editorRoutes })}
            </>
          )}
        </Group>
      </StackNavigator>
    </NavigationContainer>
  );
}
