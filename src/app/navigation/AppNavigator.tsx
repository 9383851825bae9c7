import { DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { Platform } from "react-native";
import { isNewStore, selectCurrentAccount } from "@/core/accounts";
import { navigationRef } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { onBack } from "@/platform/back";
import { keyboard } from "@/platform/keyboard";
import { ActivationDialogNavigator } from "./ActivationDialogNavigator";
import { BottomNavigator } from "./BottomNavigator";
import { LoginNavigator } from "./LoginNavigator";
import { onStateChange } from "./onStateChange";
import { noHeader } from "./options";
import { codeRoutes } from "./routes/account";
import { editorRoutes } from "./routes/catalogue";
import { frameScreen } from "./ScreenFrame";
import { screensOf } from "./screensOf";

const Stack = createStackNavigator();

// On phones the container itself hears the back button, and the keyboard before it. This is asked last, after screens
// and sheets.
if (Platform.OS === "web") {
  onBack(() => {
    if (keyboard.isShown()) keyboard.hide();
    else if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
    else return false;
    return true;
  });
}

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: "transparent" } };

/** Sign-in, the questionnaire of a new store, or the signed-in app. */
export function AppNavigator() {
  const isSignedIn = useTypeSelector(({ loginData }) => loginData.isAuthenticated || loginData.isPresumed);
  const sessionNumber = useTypeSelector((state) => state.loginData.sessionNumber);
  const isNew = useTypeSelector((state) => isNewStore(selectCurrentAccount(state)));

  return (
    <NavigationContainer ref={navigationRef} onStateChange={onStateChange} theme={theme}>
      <Stack.Navigator
        screenOptions={{ ...noHeader, animation: "none", cardStyle: { flex: 1 } }}
        screenLayout={frameScreen}
      >
        {/* The next session begins afresh, even in the same place. */}
        <Stack.Group navigationKey={String(sessionNumber)}>
          {!isSignedIn ? (
            <Stack.Screen name="LoginNavigation" getComponent={() => LoginNavigator} />
          ) : isNew ? (
            <Stack.Screen name="ActivationDialogNavigation" getComponent={() => ActivationDialogNavigator} />
          ) : (
            <>
              <Stack.Screen name="BottomNavigation" getComponent={() => BottomNavigator} />
              {screensOf(Stack, { ...codeRoutes, ...editorRoutes })}
            </>
          )}
        </Stack.Group>
      </Stack.Navigator>
    </NavigationContainer>
  );
}
