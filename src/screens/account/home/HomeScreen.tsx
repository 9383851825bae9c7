/*
 * Puts the home tab together and loads its data with four requests at once. The answers go to the
 * Redux store, from which this screen reads the user, the account and the unread count for its
 * children. The channels and the first steps read their own parts, so they get no props. Pulling
 * down and the repeat button of a failure both run the whole load again.
 */
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { getSalesChannels } from "@/core/dictionaries";
import { getAccount } from "@/core/session/accountRequests";
import { selectCurrentAccount } from "@/core/session/accounts";
import { selectCurrentUser } from "@/core/session/credentials";
import { type CompoundAction, useTypeSelector } from "@/core/state";
import { getFirstSteps } from "@/data/account/firstSteps";
import { getNotifications, unreadCountSelector } from "@/data/account/notifications";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { useLoad } from "@/kit/lists/useLoad";
import { FirstSteps } from "./FirstSteps";
import { HomeHeader } from "./HomeHeader";
import { SalesChannels } from "./SalesChannels";
import { ShopHeader } from "./ShopHeader";
import { ShopPreview } from "./ShopPreview";

declare module "@/core/navigation" {
  interface Routes {
    Home: undefined;
  }
}

/** The home tab: the user, the store, its sales channels and the first steps of a new store. */
export function HomeScreen() {
  // The content scrolls under the status bar, so the inset is needed twice: as padding above the
  // header and as an offset for the refresh spinner.
  const { top } = useSafeAreaInsets();
  const { refreshing, failure, refresh } = useLoad(loadHome);
  // The same flag disables skipping in FirstSteps. Here it shows the spinner while a step is being
  // skipped, though loadHome isn't running.
  const isSkipping = useTypeSelector(({ firstSteps }) => firstSteps.fetching);
  const user = useTypeSelector(selectCurrentUser);
  const account = useTypeSelector(selectCurrentAccount);
  const unreadCount = useTypeSelector(unreadCountSelector);

  // A failure adds a message below the blocks instead of replacing them, so data that did arrive
  // stays visible. A "noAccess" failure shows no message here.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl refreshing={refreshing || isSkipping} onRefresh={refresh} progressViewOffset={top} />
      }
      contentContainerStyle={[styles.content, { paddingTop: top }]}
    >
      <HomeHeader user={user} notificationsBadge={unreadCount} />
      <ShopPreview account={account} />
      <ShopHeader account={account} />
      <SalesChannels />
      <FirstSteps />
      {failure && failure !== "noAccess" && <LoadFailure failure={failure} repeat={refresh} />}
    </ScrollView>
  );
}

/** Rejects with the first failure. The other requests still update the Redux store. */
const loadHome = (): CompoundAction<Promise<unknown>> => (dispatch) =>
  Promise.all([
    dispatch(getAccount()),
    dispatch(getNotifications({ page: 1 })),
    dispatch(getSalesChannels()),
    dispatch(getFirstSteps()),
  ]);

/**
 * The gap applies only between rendered blocks, so a block that returns null leaves no hole.
 */
const styles = StyleSheet.create({ content: { gap: 16, paddingBottom: 24 } });
