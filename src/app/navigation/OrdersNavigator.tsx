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
      <Stack.Screen name="OrdersTabNavigator" component={OrdersTabNavigator} options={noHeader} />
      <Stack.Screen name="Order" component={PlainScreen} options={header(strings.order)} getId={idOfParams} />
      <Stack.Screen name="Widgets" component={PlainScreen} options={header(titleOfParams)} />
      <Stack.Screen name="Task" component={PlainScreen} options={header(titleOfParams, { right: acceptWhileSet })} />
      <Stack.Screen name="Choose" component={ChooseScreen} options={header(titleOfParams, { right: accept })} />
      <Stack.Screen name="Select" component={SelectScreen} options={header(titleOfParams)} />
      <Stack.Screen name="Filters" component={OrdersFiltersScreen} options={filtersHeader} />
      <Stack.Screen name="SuppliesFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen name="ProductFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen name="TasksFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen name="OutletPicker" component={PlainScreen} options={header(strings.pickupPoints)} />
      <Stack.Screen name="ChooseLocation" component={PlainScreen} options={header(titleOfParams, { right: accept })} />
      <Stack.Screen
        name="OrdersInTask"
        component={OrdersScreen}
        options={header(strings.orders, { look: "plain" })}
        initialParams={{}}
      />
      <Stack.Screen
        name="SuppliesInOrder"
        component={PlainScreen}
        options={header(strings.supplies.title, { look: "plain" })}
        initialParams={{}}
      />
      <Stack.Screen name="ProductsInOrder" component={PlainScreen} options={header(titleOfParams)} initialParams={{}} />
      <Stack.Screen
        name="ProductInOrder"
        component={PlainScreen}
        options={header(titleOfParams)}
        getId={idOfParams}
        initialParams={{}}
      />
      <Stack.Screen name="Variant" component={PlainScreen} options={header(titleOfParams, { right: acceptWhileSet })} />
      <Stack.Screen
        name="Properties"
        component={PlainScreen}
        options={header(strings.productProperties, { right: acceptForEditors })}
      />
      <Stack.Screen
        name="Options"
        component={PlainScreen}
        options={header(strings.productOptions, { right: acceptForEditors })}
      />
      <Stack.Screen name="EditPropertyOrOption" component={PlainScreen} options={header(titleOfParams)} />
      <Stack.Screen name="BundleInOrder" component={PlainScreen} options={header(titleOfParams)} getId={idOfParams} />
      <Stack.Screen
        name="Client"
        component={PlainScreen}
        options={header(titleOfParams, { right: edit })}
        getId={idOfParams}
      />
      <Stack.Screen
        name="ClientPreview"
        component={PlainScreen}
        options={header(strings.client, { right: edit })}
        getId={idOfParams}
      />
      <Stack.Screen
        name="ClientList"
        component={PlainScreen}
        options={header(strings.clients, { look: "plain" })}
        initialParams={{}}
      />
      <Stack.Screen
        name="CreateClient"
        component={PlainScreen}
        options={header(strings.createClient, { right: accept })}
      />
      <Stack.Screen
        name="CreateOrder"
        component={PlainScreen}
        options={header(strings.newOrder, { right: accept, gesture: false })}
        initialParams={{}}
      />
      <Stack.Screen
        name="CreateSupply"
        component={PlainScreen}
        options={header(strings.supplies.createSupply, { right: accept, gesture: false })}
      />
      <Stack.Screen
        name="Supply"
        component={PlainScreen}
        options={header(titleOfParams, { gesture: false })}
        getId={idOfParams}
      />
      <Stack.Screen
        name="DeliveryPick"
        component={PlainScreen}
        options={header(({ title }) => title ?? strings.enterCity, { right: acceptWhileSet })}
      />
      <Stack.Screen
        name="Autocomplete"
        component={AutocompleteScreen}
        options={header(({ screenTitle }) => screenTitle)}
      />
      <Stack.Screen name="Documents" component={PlainScreen} options={header(strings.documents)} />
      <Stack.Screen name="Document" component={PlainScreen} options={header(titleOfParams, { right: print })} />
    </Stack.Navigator>
  );
}
