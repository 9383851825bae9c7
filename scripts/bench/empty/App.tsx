import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, createSlice } from "@reduxjs/toolkit";
import { FlashList } from "@shopify/flash-list";
import { Pressable, Text } from "react-native";
import "react-native-svg";
import { Provider } from "react-redux";

type Row = { id: number; title: string };
type Routes = { Orders: undefined; Order: Row };

const store = configureStore({
  reducer: { none: createSlice({ name: "none", initialState: 0, reducers: {} }).reducer },
});
const Stack = createStackNavigator<Routes>();
const Tabs = createBottomTabNavigator();
const rows: Row[] = Array.from({ length: 1000 }, (_, id) => ({ id, title: `Order ${id}` }));

/** The app to compare with: a list of one-line rows, built with the same packages. */
export default function App() {
  return (
    <Provider store={store}>
      <NavigationContainer>
        <Tabs.Navigator screenOptions={{ headerShown: false }}>
          <Tabs.Screen name="OrdersStack" component={Orders} />
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>
  );
}

const Orders = () => (
  <Stack.Navigator screenOptions={{ animation: "none", detachPreviousScreen: false, cardStyle: { flex: 1 } }}>
    <Stack.Screen name="Orders" component={List} />
    <Stack.Screen name="Order" component={Order} />
  </Stack.Navigator>
);

const List = ({ navigation }: { navigation: { navigate: (name: "Order", row: Row) => void } }) => (
  <FlashList
    data={rows}
    renderItem={({ item }) => (
      <Pressable onPress={() => navigation.navigate("Order", item)}>
        <Text style={{ padding: 12 }}>{item.title}</Text>
      </Pressable>
    )}
  />
);

const Order = ({ route }: { route: { params: Row } }) => <Text>{route.params.title}</Text>;
