import type { Inner } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { chatsList } from "@/data/messages/chats";
import { TabBar } from "@/kit/header/TabBar";
import { redesignColors } from "@/theme/palettes";
import { RouteStack } from "./RouteStack";
import { RouteTabs } from "./RouteTabs";
import { clientRoutes } from "./routes/clients";
import { messageRoutes, messageTabs } from "./routes/messages";
import { sharedRoutes } from "./routes/shared";
import { hasUnreadSupport } from "./unread";

export const messagesStack = {
  MessagesTabNavigator: { getComponent: () => MessagesTabNavigator, topTabs: messageTabs },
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
  const hasChats = useTypeSelector((state) => chatsList.browsed.rows(state).length > 0);
  return (
    <RouteTabs
      tabs={messageTabs}
      bar={(bar) => <TabBar {...bar} badges={{ Dialogs, FeedbacksOverview, Tickets }} canSelect={hasChats} />}
    />
  );
}

export const MessagesNavigator = () => (
  <RouteStack routes={messagesStack} first="MessagesTabNavigator" background={redesignColors.backgroundCommonColor} />
);
