import { createStackNavigator } from "@react-navigation/stack";
import { ChooseScreen } from "@/kit/screens/ChooseScreen";
import { SelectScreen } from "@/kit/screens/SelectScreen";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import {
  accept,
  acceptForEditors,
  acceptWhileSet,
  filtersHeader,
  header,
  idOfParams,
  stackOptions,
  titleOfParams,
} from "./options";
import { PlainScreen } from "./PlainScreen";

const Stack = createStackNavigator();

export function ProductsNavigator() {
  return (
    <Stack.Navigator initialRouteName="Products" screenOptions={stackOptions(redesignColors.backgroundCommonColor)}>
      <Stack.Screen name="Products" component={PlainScreen} options={header(titleOfParams)} initialParams={{}} />
      <Stack.Screen
        name="CreateProduct"
        component={PlainScreen}
        options={header(strings.newProduct, { right: accept })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Product"
        component={PlainScreen}
        options={header(titleOfParams)}
        getId={idOfParams}
        initialParams={{}}
      />
      <Stack.Screen name="ProductFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="Bundle"
        component={PlainScreen}
        options={header(titleOfParams)}
        getId={idOfParams}
        initialParams={{}}
      />
      <Stack.Screen
        name="Collection"
        component={PlainScreen}
        options={header(titleOfParams, { right: accept })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Choose"
        component={ChooseScreen}
        options={header(titleOfParams, { right: accept })}
        initialParams={{}}
      />
      <Stack.Screen name="Select" component={SelectScreen} options={header(titleOfParams)} initialParams={{}} />
      <Stack.Screen
        name="CollectionsPick"
        component={PlainScreen}
        options={header(strings.categories, { right: acceptForEditors })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Variant"
        component={PlainScreen}
        options={header(titleOfParams, { right: acceptWhileSet })}
        initialParams={{}}
      />
      <Stack.Screen
        name="CreateVariant"
        component={PlainScreen}
        options={header(titleOfParams, { right: acceptWhileSet })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Properties"
        component={PlainScreen}
        options={header(strings.productProperties, { right: acceptForEditors })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Options"
        component={PlainScreen}
        options={header(strings.productOptions, { right: acceptForEditors })}
        initialParams={{}}
      />
      <Stack.Screen
        name="EditPropertyOrOption"
        component={PlainScreen}
        options={header(titleOfParams)}
        initialParams={{}}
      />
    </Stack.Navigator>
  );
}
