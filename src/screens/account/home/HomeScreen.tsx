import { useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { getAccount } from "@/core/accountRequests";
import { selectCurrentAccount } from "@/core/accounts";
import { selectCurrentUser } from "@/core/credentials";
import { getSalesChannels } from "@/core/dictionaries";
import type { RequestFailure } from "@/core/requests";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { firstStepsSelector, getFirstSteps } from "@/data/account/firstSteps";
import { getNotifications, unreadCountSelector } from "@/data/account/notifications";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { type ListFailure, reasonOf } from "@/kit/lists/usePagedList";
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

/** The first tab: who works in which store, where it sells, and what a new store has yet to do. */
export function HomeScreen() {
  const { top } = useSafeAreaInsets();
  const { refreshing, setRefreshing, failure, reload } = useHomeData();
  const user = useTypeSelector(selectCurrentUser);
  const account = useTypeSelector(selectCurrentAccount);
  const unreadCount = useTypeSelector(unreadCountSelector);
  const steps = useTypeSelector(firstStepsSelector);

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={reload} progressViewOffset={top} />}
      contentContainerStyle={[styles.content, { paddingTop: top }]}
    >
      <HomeHeader user={user} notificationsBadge={unreadCount} />
      <ShopPreview account={account} />
      <ShopHeader account={account} />
      <SalesChannels />
      <FirstSteps steps={steps} setFetching={setRefreshing} />
      {failure && failure !== "noAccess" && <LoadFailure failure={failure} repeat={reload} />}
    </ScrollView>
  );
}

function useHomeData() {
  const dispatch = useAppDispatch();
  const [refreshing, setRefreshing] = useState(false);
  const [failure, setFailure] = useState<ListFailure>();

  const reload = () => {
    setRefreshing(true);
    setFailure(undefined);
    const end = (reason?: ListFailure) => {
      setRefreshing(false);
      setFailure(reason);
    };
    // The first failure ends it, and has been told; the other answers still arrive in the store.
    Promise.all([
      dispatch(getAccount()),
      dispatch(getNotifications({ page: 1 })),
      dispatch(getSalesChannels()),
      dispatch(getFirstSteps()),
    ]).then(
      () => end(),
      (error: RequestFailure) => end(reasonOf(error)),
    );
  };

  useEffect(reload, []);

  return { refreshing, setRefreshing, failure, reload };
}

const styles = StyleSheet.create({ content: { gap: 16, paddingBottom: 24 } });
