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
      <Stack.Screen
        name="Products"
        getComponent={() => PlainScreen}
        options={header(titleOfParams)}
        initialParams={{}}
      />
      <Stack.Screen
        name="CreateProduct"
        getComponent={() => PlainScreen}
        options={header(strings.newProduct, { right: accept })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Product"
        getComponent={() => PlainScreen}
        options={header(titleOfParams)}
        getId={idOfParams}
        initialParams={{}}
      />
      <Stack.Screen name="ProductFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="Bundle"
        getComponent={() => PlainScreen}
        options={header(titleOfParams)}
        getId={idOfParams}
        initialParams={{}}
      />
      <Stack.Screen
        name="Collection"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: accept })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Choose"
        getComponent={() => ChooseScreen}
        options={header(titleOfParams, { right: accept })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Select"
        getComponent={() => SelectScreen}
        options={header(titleOfParams)}
        initialParams={{}}
      />
      <Stack.Screen
        name="CollectionsPick"
        getComponent={() => PlainScreen}
        options={header(strings.categories, { right: acceptForEditors })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Variant"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: acceptWhileSet })}
        initialParams={{}}
      />
      <Stack.Screen
        name="CreateVariant"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: acceptWhileSet })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Properties"
        getComponent={() => PlainScreen}
        options={header(strings.productProperties, { right: acceptForEditors })}
        initialParams={{}}
      />
      <Stack.Screen
        name="Options"
        getComponent={() => PlainScreen}
        options={header(strings.productOptions, { right: acceptForEditors })}
        initialParams={{}}
      />
      <Stack.Screen
        name="EditPropertyOrOption"
        getComponent={() => PlainScreen}
        options={header(titleOfParams)}
        initialParams={{}}
      />
    </Stack.Navigator>
  );
}
