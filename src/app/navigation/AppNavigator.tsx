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

// On phones the container itself hears the back button, and the keyboard before it. This is asked last, after screens
// and sheets.
if (Platform.OS === "web") {
  onBack(() => {
    if (keyboard.isShown()) keyboard.hide();
    else if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
    else return false;
    return true;
  });

  // The container would name the page several times before the screen is seen, each time at the price of ten controls.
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

/** The root's picture shows through where a screen has no background. */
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
        {/* The next session begins afresh, even in the same place. */}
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
