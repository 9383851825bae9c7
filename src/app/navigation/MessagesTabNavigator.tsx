import type { MaterialTopTabBarProps } from "@react-navigation/material-top-tabs";
import { useTypeSelector } from "@/core/state";
import { chatsSelectors } from "@/data/messages/chats";
import { TabBar } from "@/kit/header/TabBar";
import { strings } from "@/texts/strings";
import { PlainScreen } from "./PlainScreen";
import { Tabs, tab, topTabs } from "./topTabs";
import { hasUnreadSupport } from "./unread";

export function MessagesTabNavigator() {
  const hasDialogs = useTypeSelector((state) => state.messages.badge);
  const hasFeedbacks = useTypeSelector((state) => state.feedbacks.badge);
  const hasSupport = useTypeSelector(hasUnreadSupport);
  return (
    <Tabs.Navigator initialRouteName="Dialogs" {...topTabs} tabBar={(bar) => <MessagesTabBar {...bar} />}>
      <Tabs.Screen
        name="Dialogs"
        getComponent={() => PlainScreen}
        options={tab(strings.dialogs, hasDialogs)}
        initialParams={{ selectMode: false }}
      />
      <Tabs.Screen
        name="FeedbacksOverview"
        getComponent={() => PlainScreen}
        options={tab(strings.feedback.title, hasFeedbacks)}
      />
      <Tabs.Screen name="Tickets" getComponent={() => PlainScreen} options={tab(strings.goToTicket, hasSupport)} />
    </Tabs.Navigator>
  );
}

function MessagesTabBar(bar: MaterialTopTabBarProps) {
  const hasChats = useTypeSelector((state) => chatsSelectors.selectTotal(state) > 0);
  return <TabBar {...bar} canSelect={hasChats} />;
}
