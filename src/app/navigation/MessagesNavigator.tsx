import { createStackNavigator } from "@react-navigation/stack";
import { AutocompleteScreen } from "@/kit/screens/AutocompleteScreen";
import { ChooseScreen } from "@/kit/screens/ChooseScreen";
import { SelectScreen } from "@/kit/screens/SelectScreen";
import { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { MessagesTabNavigator } from "./MessagesTabNavigator";
import { accept, edit, filtersHeader, header, idOfParams, noHeader, stackOptions, titleOfParams } from "./options";
import { PlainScreen } from "./PlainScreen";

const Stack = createStackNavigator();

const ticketHeader = header(({ id }) => (id ? `${strings.ticketTitle} #${id}` : strings.createTicketTitle));

export function MessagesNavigator() {
  return (
    <Stack.Navigator
      initialRouteName="MessagesTabNavigator"
      screenOptions={stackOptions(redesignColors.backgroundCommonColor)}
    >
      <Stack.Screen name="MessagesTabNavigator" getComponent={() => MessagesTabNavigator} options={noHeader} />
      <Stack.Screen name="Dialog" getComponent={() => PlainScreen} options={header(titleOfParams)} getId={idOfParams} />
      <Stack.Screen name="DialogsFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="Ticket"
        getComponent={() => PlainScreen}
        options={ticketHeader}
        getId={idOfParams}
        initialParams={{}}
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
        name="CreateClient"
        getComponent={() => PlainScreen}
        options={header(strings.createClient, { right: accept })}
      />
      <Stack.Screen
        name="ChooseLocation"
        getComponent={() => PlainScreen}
        options={header(titleOfParams, { right: accept })}
      />
      <Stack.Screen
        name="Autocomplete"
        getComponent={() => AutocompleteScreen}
        options={header(({ screenTitle }) => screenTitle)}
      />
      <Stack.Screen
        name="Choose"
        getComponent={() => ChooseScreen}
        options={header(titleOfParams, { right: accept })}
      />
      <Stack.Screen
        name="Select"
        getComponent={() => SelectScreen}
        options={header(titleOfParams)}
        initialParams={{}}
      />
      <Stack.Screen name="WebViewBo" getComponent={() => WebViewBoScreen} options={header(titleOfParams)} />
      <Stack.Screen
        name="Feedbacks"
        getComponent={() => PlainScreen}
        options={header(strings.feedback.title, { look: "flat" })}
      />
      <Stack.Screen
        name="FeedbacksProductsRating"
        getComponent={() => PlainScreen}
        options={header(strings.feedback.overview.productRating, { look: "flat" })}
      />
      <Stack.Screen
        name="FeedbackDialog"
        getComponent={() => PlainScreen}
        options={header(strings.feedback.dialog.title)}
      />
      <Stack.Screen name="FeedbacksFilters" getComponent={() => PlainScreen} options={filtersHeader} />
      <Stack.Screen name="FeedbacksProductsRatingFilters" getComponent={() => PlainScreen} options={filtersHeader} />
    </Stack.Navigator>
  );
}
