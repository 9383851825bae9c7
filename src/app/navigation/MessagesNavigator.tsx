import type { MaterialTopTabBarProps } from "@react-navigation/material-top-tabs";
import type { Inner } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { chatsList } from "@/data/messages/chats";
import { TabBar } from "@/kit/header/TabBar";
import { redesignColors } from "@/theme/palettes";
import { noHeader } from "./options";
import { RouteStack } from "./RouteStack";
import { clientRoutes } from "./routes/clients";
import { messageRoutes, messageTabs } from "./routes/messages";
import { sharedRoutes } from "./routes/shared";
import { RouteTabs } from "./topTabs";
import { hasUnreadSupport } from "./unread";

export const messagesStack = {
  MessagesTabNavigator: { getComponent: () => MessagesTabNavigator, options: noHeader },
  ...messageRoutes,
  ...clientRoutes,
  ...sharedRoutes,
};

declare module "@/core/navigation" {
  interface Routes {
    MessagesTabNavigator: Inner<keyof typeof messageTabs> | undefined;
    MessagesStack: Inner<keyof typeof messagesStack> | undefined;
  }
}

function MessagesTabNavigator() {
  const Dialogs = useTypeSelector((state) => state.messages.badge);
  const FeedbacksOverview = useTypeSelector((state) => state.feedbacks.badge);
  const Tickets = useTypeSelector(hasUnreadSupport);
  return (
    <RouteTabs
      tabs={messageTabs}
      badges={{ Dialogs, FeedbacksOverview, Tickets }}
      tabBar={(bar) => <MessagesTabBar {...bar} />}
    />
  );
}

function MessagesTabBar(bar: MaterialTopTabBarProps) {
  const hasChats = useTypeSelector((state) => chatsList.browsed.rows(state).length > 0);
  return <TabBar {...bar} canSelect={hasChats} />;
}

export const MessagesNavigator = () => (
  <RouteStack routes={messagesStack} first="MessagesTabNavigator" background={redesignColors.backgroundCommonColor} />
);
