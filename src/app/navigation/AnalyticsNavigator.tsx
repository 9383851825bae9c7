import { createStackNavigator } from "@react-navigation/stack";
import { SelectScreen } from "@/kit/screens/SelectScreen";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { AnalyticsTabNavigator } from "./AnalyticsTabNavigator";
import { accept, filtersHeader, header, noHeader, reset, stackOptions, titleOfParams } from "./options";
import { PlainScreen } from "./PlainScreen";
import { ProductsNavigator } from "./ProductsNavigator";

const Stack = createStackNavigator();

const { card, form } = strings.productAnalytics.attentionZone;
const attentionZoneHeader = header(({ id }) => (id === undefined ? form.screenTitleNew : form.screenTitleEdit), {
  right: accept,
  tooltip: card.tooltip,
});

export function AnalyticsNavigator() {
  return (
    <Stack.Navigator initialRouteName="AnalyticsTab" screenOptions={stackOptions(redesignColors.backgroundCommonColor)}>
      <Stack.Screen name="AnalyticsTab" getComponent={() => AnalyticsTabNavigator} options={noHeader} />
      <Stack.Screen
        name="DashboardDynamic"
        getComponent={() => PlainScreen}
        options={header(strings.dashboard.keyIndicators.routeTitle, { look: "flat" })}
      />
      <Stack.Screen name="DashboardFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen name="DeficitProductsFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen name="Select" getComponent={() => SelectScreen} options={header(titleOfParams)} />
      <Stack.Screen
        name="TableSettings"
        getComponent={() => PlainScreen}
        options={header(strings.tableSettings.title, { right: reset })}
      />
      <Stack.Screen name="AdvertsFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="AdvertsCampaigns"
        getComponent={() => PlainScreen}
        options={header(strings.advertsCampaigns.header.title, { look: "flat" })}
      />
      <Stack.Screen name="ProductAnalyticsFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="ProductAnalyticsList"
        getComponent={() => PlainScreen}
        options={header(strings.products, { look: "flat" })}
      />
      <Stack.Screen name="ProductAnalyticsStack" getComponent={() => ProductsNavigator} options={noHeader} />
      <Stack.Screen
        name="AttentionZones"
        getComponent={() => PlainScreen}
        options={header(strings.productAnalytics.attentionZone.card.title)}
      />
      <Stack.Screen name="AttentionZoneForm" getComponent={() => PlainScreen} options={attentionZoneHeader} />
    </Stack.Navigator>
  );
}
