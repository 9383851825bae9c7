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
      <Stack.Screen name="MessagesTabNavigator" component={MessagesTabNavigator} options={noHeader} />
      <Stack.Screen name="Dialog" component={PlainScreen} options={header(titleOfParams)} getId={idOfParams} />
      <Stack.Screen name="DialogsFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen
        name="Ticket"
        component={PlainScreen}
        options={ticketHeader}
        getId={idOfParams}
        initialParams={{}}
      />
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
        name="CreateClient"
        component={PlainScreen}
        options={header(strings.createClient, { right: accept })}
      />
      <Stack.Screen name="ChooseLocation" component={PlainScreen} options={header(titleOfParams, { right: accept })} />
      <Stack.Screen
        name="Autocomplete"
        component={AutocompleteScreen}
        options={header(({ screenTitle }) => screenTitle)}
      />
      <Stack.Screen name="Choose" component={ChooseScreen} options={header(titleOfParams, { right: accept })} />
      <Stack.Screen name="Select" component={SelectScreen} options={header(titleOfParams)} initialParams={{}} />
      <Stack.Screen name="WebViewBo" component={WebViewBoScreen} options={header(titleOfParams)} />
      <Stack.Screen
        name="Feedbacks"
        component={PlainScreen}
        options={header(strings.feedback.title, { look: "flat" })}
      />
      <Stack.Screen
        name="FeedbacksProductsRating"
        component={PlainScreen}
        options={header(strings.feedback.overview.productRating, { look: "flat" })}
      />
      <Stack.Screen name="FeedbackDialog" component={PlainScreen} options={header(strings.feedback.dialog.title)} />
      <Stack.Screen name="FeedbacksFilters" component={PlainScreen} options={filtersHeader} />
      <Stack.Screen name="FeedbacksProductsRatingFilters" component={PlainScreen} options={filtersHeader} />
    </Stack.Navigator>
  );
}
