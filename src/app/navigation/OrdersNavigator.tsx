import { createStackNavigator } from "@react-navigation/stack";
import { AutocompleteScreen } from "@/kit/screens/AutocompleteScreen";
import { ChooseScreen } from "@/kit/screens/ChooseScreen";
import { SelectScreen } from "@/kit/screens/SelectScreen";
import { OrdersFiltersScreen } from "@/screens/orders/OrdersFiltersScreen";
import { OrdersScreen } from "@/screens/orders/OrdersScreen";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { OrdersTabNavigator } from "./OrdersTabNavigator";
import {
  accept,
  acceptForEditors,
  acceptWhileSet,
  edit,
  filtersHeader,
  header,
  idOfParams,
  noHeader,
  print,
  stackOptions,
  titleOfParams,
} from "./options";
import { PlainScreen } from "./PlainScreen";

const Stack = createStackNavigator();

export function OrdersNavigator() {
  return (
    <Stack.Navigator
      initialRouteName="OrdersTabNavigator"
      screenOptions={stackOptions(redesignColors.backgroundCommonColor)}
    >
      <Stack.Screen name="OrdersTabNavigator" getComponent={() => OrdersTabNavigator} options={noHeader} />
      <Stack.Screen name="Order" getComponent={() => PlainScreen} options={header(strings.order)} getId={idOfParams} />
      <Stack.Screen name="Widgets" getComponent={() => PlainScreen} options={header(titleOfParams)} />
      <Stack.Screen
        name="Task"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: acceptWhileSet })}
      />
      <Stack.Screen
        name="Choose"
        getComponent={() => ChooseScreen}
        options={header(titleOfParams, { right: accept })}
      />
      <Stack.Screen name="Select" getComponent={() => SelectScreen} options={header(titleOfParams)} />
      <Stack.Screen name="Filters" getComponent={() => OrdersFiltersScreen} options={filtersHeader} />
      <Stack.Screen name="SuppliesFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen name="ProductFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen name="TasksFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen name="OutletPicker" getComponent={() => PlainScreen} options={header(strings.pickupPoints)} />
      <Stack.Screen
        name="ChooseLocation"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: accept })}
      />
      <Stack.Screen
        name="OrdersInTask"
        getComponent={() => OrdersScreen}
        options={header(strings.orders, { look: "plain" })}
        initialParams={{}}
      />
      <Stack.Screen
        name="SuppliesInOrder"
        getComponent={() => PlainScreen}
        options={header(strings.supplies.title, { look: "plain" })}
        initialParams={{}}
      />
      <Stack.Screen
        name="ProductsInOrder"
        getComponent={() => PlainScreen}
        options={header(titleOfParams)}
        initialParams={{}}
      />
      <Stack.Screen
        name="ProductInOrder"
        getComponent={() => PlainScreen}
        options={header(titleOfParams)}
        getId={idOfParams}
        initialParams={{}}
      />
      <Stack.Screen
        name="Variant"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: acceptWhileSet })}
      />
      <Stack.Screen
        name="Properties"
        getComponent={() => PlainScreen}
        options={header(strings.productProperties, { right: acceptForEditors })}
      />
      <Stack.Screen
        name="Options"
        getComponent={() => PlainScreen}
        options={header(strings.productOptions, { right: acceptForEditors })}
      />
      <Stack.Screen name="EditPropertyOrOption" getComponent={() => PlainScreen} options={header(titleOfParams)} />
      <Stack.Screen
        name="BundleInOrder"
        getComponent={() => PlainScreen}
        options={header(titleOfParams)}
        getId={idOfParams}
      />
      <Stack.Screen
        name="Client"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: edit })}
        getId={idOfParams}
      />
      <Stack.Screen
        name="ClientPreview"
        getComponent={() => PlainScreen}
        options={header(strings.client, { right: edit })}
        getId={idOfParams}
      />
      <Stack.Screen
        name="ClientList"
        getComponent={() => PlainScreen}
        options={header(strings.clients, { look: "plain" })}
        initialParams={{}}
      />
      <Stack.Screen
        name="CreateClient"
        getComponent={() => PlainScreen}
        options={header(strings.createClient, { right: accept })}
      />
      <Stack.Screen
        name="CreateOrder"
        getComponent={() => PlainScreen}
        options={header(strings.newOrder, { right: accept, gesture: false })}
        initialParams={{}}
      />
      <Stack.Screen
        name="CreateSupply"
        getComponent={() => PlainScreen}
        options={header(strings.supplies.createSupply, { right: accept, gesture: false })}
      />
      <Stack.Screen
        name="Supply"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { gesture: false })}
        getId={idOfParams}
      />
      <Stack.Screen
        name="DeliveryPick"
        getComponent={() => PlainScreen}
        options={header(({ title }) => title ?? strings.enterCity, { right: acceptWhileSet })}
      />
      <Stack.Screen
        name="Autocomplete"
        getComponent={() => AutocompleteScreen}
        options={header(({ screenTitle }) => screenTitle)}
      />
      <Stack.Screen name="Documents" getComponent={() => PlainScreen} options={header(strings.documents)} />
      <Stack.Screen
        name="Document"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: print })}
      />
    </Stack.Navigator>
  );
}
