import { createStackNavigator } from "@react-navigation/stack";
import { ActivationDialogScreen } from "@/screens/account/activation/ActivationDialogScreen";
import { redesignColors } from "@/theme/palettes";
import { noHeader, stackOptions } from "./options";

const Stack = createStackNavigator();

/** What a new store sees until it has answered the questionnaire. */
export function ActivationDialogNavigator() {
  return (
    <Stack.Navigator
      initialRouteName="ActivationDialog"
      screenOptions={stackOptions(redesignColors.backgroundCommonColor)}
    >
      <Stack.Screen name="ActivationDialog" getComponent={() => ActivationDialogScreen} options={noHeader} />
    </Stack.Navigator>
  );
}
