import { useEffect } from "react";
import { SectionList, StyleSheet } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import { type CompoundAction, type RootState, useAppDispatch, useTypeSelector } from "@/core/state";
import {
  alertsSelector,
  getNotifications,
  markAllNotificationsAsReaded,
  markNotificationAsReaded,
  notificationsSelector,
} from "@/data/account/notifications";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { MoreRows, NoRows } from "@/kit/lists/PagedList";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { usePagedList } from "@/kit/lists/usePagedList";
import { NotificationRow } from "@/kit/sharedComponentsIndex";
import { CustomText } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import picture from "../../../../assets/empty-list/notifications.png";
import { noticeSections } from "./noticeSections";

const texts = strings.notifications;

declare module "@/core/navigation" {
  interface Routes {
    Notifications: AcceptParams;
  }
}

/** What the store has to tell: urgent notices first, then day by day. */
export function NotificationsScreen({ navigation }: ScreenProps<"Notifications">) {
  const { list, markRead, markAllRead } = useNotices();
  const sections = noticeSections(useTypeSelector(alertsSelector), list.rows);
  useReadAllButton(navigation, markAllRead);

  return (
    <SectionList
      sections={sections}
      keyExtractor={({ id, text }) => String(id ?? text)}
      renderItem={({ item }) => <NotificationRow item={item} onClose={markRead} closeIcon="eye" />}
      renderSectionHeader={({ section: { title } }) => (
        <CustomText color="secondaryText" accessibilityRole="header" style={styles.title}>
          {title}
        </CustomText>
      )}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={list.refreshing} onRefresh={list.refresh} />}
      // Each notice has a web view: a long list of them would weigh on the phone.
      windowSize={5}
      onEndReached={list.loadMore}
      onEndReachedThreshold={0.3}
      ListEmptyComponent={<NoRows list={list} empty={{ ...texts.emptyList, image: picture }} />}
      ListFooterComponent={<MoreRows list={list} />}
      contentContainerStyle={styles.content}
    />
  );
}

function useNotices() {
  const dispatch = useAppDispatch();
  const [isMarking, runOnce] = useRunOnce();
  const list = usePagedList({ rows: notificationsSelector, nextPage, load: getNotifications });
  useEffect(list.restart, []);

  const mark = (request: CompoundAction<Promise<unknown>>, name: string | number) =>
    runOnce(async () => {
      await dispatch(request);
      // The answer under way may be older than the mark and take it back.
      if (list.refreshing) list.restart();
    }, name);

  return {
    list: {
      ...list,
      refreshing: list.refreshing || isMarking,
      refresh: () => !isMarking && list.refresh(),
      loadMore: () => !isMarking && list.loadMore(),
    },
    markRead: (id: number) => mark(markNotificationAsReaded(id), id),
    markAllRead: () => mark(markAllNotificationsAsReaded(), "all"),
  };
}

const nextPage = ({ notifications }: RootState) => (notifications.lastPage ? undefined : notifications.nextPage);

/** The check in the header is there only while something can be marked as read. */
function useReadAllButton({ setParams }: ScreenProps<"Notifications">["navigation"], markAllRead: () => void) {
  const canRead = useTypeSelector((state) => state.notifications.unreadCount > alertsSelector(state).length);

  const ask = useStableCallback(() =>
    alert(texts.readAllAlertTitle, texts.readAllAlertDescription, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.read, onPress: markAllRead },
    ]),
  );

  useEffect(
    () =>
      setParams({
        acceptFunction: canRead ? ask : undefined,
        acceptLabel: strings.buttons.read,
        withoutGoingBack: true,
      }),
    [canRead],
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingVertical: 8 },
  title: { paddingTop: 8 },
});
