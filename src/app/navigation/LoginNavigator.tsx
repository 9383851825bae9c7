import { createStackNavigator } from "@react-navigation/stack";
import { isLocked } from "@/core/localSettings";
import { useTypeSelector } from "@/core/state";
import { AccountsScreen } from "@/screens/account/AccountsScreen";
import { AuthLoadingScreen } from "@/screens/account/AuthLoadingScreen";
import { CodeBiometricScreen } from "@/screens/account/CodeBiometricScreen";
import { LoginScreen } from "@/screens/account/LoginScreen";
import { MainScreen } from "@/screens/account/MainScreen";
import { UsersScreen } from "@/screens/account/UsersScreen";
import { strings } from "@/texts/strings";
import { baseColors } from "@/theme/palettes";
import { header, noHeader, stackOptions } from "./options";

const Stack = createStackNavigator();

// The background picture of the root shows through.
const bare = { ...noHeader, cardStyle: { flex: 1, backgroundColor: "transparent" } };

export function LoginNavigator() {
  const needsCode = useTypeSelector(isLocked);
  return (
    <Stack.Navigator
      initialRouteName={needsCode ? "CheckCodeScreen" : "Auth"}
      screenOptions={stackOptions(baseColors.white)}
    >
      <Stack.Screen
        name="CheckCodeScreen"
        getComponent={() => CodeBiometricScreen}
        options={bare}
        initialParams={{ nextScreen: "Auth" }}
      />
      <Stack.Screen name="Auth" getComponent={() => AuthLoadingScreen} options={bare} initialParams={{}} />
      <Stack.Screen name="Main" getComponent={() => MainScreen} options={bare} />
      <Stack.Screen name="Login" getComponent={() => LoginScreen} options={header(strings.authorization.loginTitle)} />
      <Stack.Screen name="Users" getComponent={() => UsersScreen} options={header(strings.authorization.savedUsers)} />
      <Stack.Screen name="Accounts" getComponent={() => AccountsScreen} options={header(strings.authorization.shops)} />
    </Stack.Navigator>
  );
}
