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
      <Stack.Screen name="AnalyticsTab" component={AnalyticsTabNavigator} options={noHeader} />
      <Stack.Screen
        name="DashboardDynamic"
        component={PlainScreen}
        options={header(strings.dashboard.keyIndicators.routeTitle, { look: "flat" })}
      />
      <Stack.Screen name="DashboardFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen name="DeficitProductsFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen name="Select" component={SelectScreen} options={header(titleOfParams)} />
      <Stack.Screen
        name="TableSettings"
        component={PlainScreen}
        options={header(strings.tableSettings.title, { right: reset })}
      />
      <Stack.Screen name="AdvertsFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="AdvertsCampaigns"
        component={PlainScreen}
        options={header(strings.advertsCampaigns.header.title, { look: "flat" })}
      />
      <Stack.Screen name="ProductAnalyticsFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="ProductAnalyticsList"
        component={PlainScreen}
        options={header(strings.products, { look: "flat" })}
      />
      <Stack.Screen name="ProductAnalyticsStack" component={ProductsNavigator} options={noHeader} />
      <Stack.Screen
        name="AttentionZones"
        component={PlainScreen}
        options={header(strings.productAnalytics.attentionZone.card.title)}
      />
      <Stack.Screen name="AttentionZoneForm" component={PlainScreen} options={attentionZoneHeader} />
    </Stack.Navigator>
  );
}
