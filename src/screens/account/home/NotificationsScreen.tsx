/*
 * Shows the notices as a paged list in sections and lets the user mark one or all of them as read.
 * The rows come from notificationsList, and the button in the header reads the same list from the
 * Redux store, so it follows each change without being told. Marking and refreshing share one
 * spinner. Scrolling feeds two things: the next page near the end, and the offset that
 * useFreshRows keeps track of.
 */
import { SectionList, StyleSheet } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import {
  isAlert,
  markAllNotificationsAsReaded,
  markNotificationAsReaded,
  notificationsList,
} from "@/data/account/notifications";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { MoreRows, NoRows, OldRows } from "@/kit/lists/PagedList";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { useFreshRows } from "@/kit/lists/useFreshRows";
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
    /**
     * These params carry the header's button, which the screen sets for itself. It is therefore
     * opened with an empty object rather than with none.
     */
    Notifications: AcceptParams;
  }
}

/** The store's notices: alerts first, then day by day. */
export function NotificationsScreen({ navigation }: ScreenProps<"Notifications">) {
  const list = usePagedList(notificationsList);
  const { isMarking, markRead, markAllRead } = useMarking();
  // The hook gets the quiet refresh and returns a function that must hear of each scroll offset.
  const noteOffset = useFreshRows(list.refreshQuietly);
  useReadAllButton(navigation, markAllRead);

  // A notice without an id is keyed by its text, so such texts have to differ from each other.
  return (
    <SectionList
      sections={noticeSections(list.rows)}
      keyExtractor={({ id, text }) => String(id ?? text)}
      renderItem={({ item }) => <NotificationRow item={item} onClose={markRead} closeIcon="eye" />}
      renderSectionHeader={({ section: { title } }) => (
        <CustomText color="secondaryText" accessibilityRole="header" style={styles.title}>
          {title}
        </CustomText>
      )}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={list.refreshing || isMarking} onRefresh={list.refresh} />}
      // Notices are tall and contain HTML, so fewer of them are rendered ahead than by default.
      windowSize={5}
      onScroll={({ nativeEvent }) => noteOffset(nativeEvent.contentOffset.y)}
      onEndReached={list.loadMore}
      onEndReachedThreshold={0.3}
      ListHeaderComponent={<OldRows list={list} />}
      ListHeaderComponentStyle={styles.wide}
      ListEmptyComponent={<NoRows list={list} empty={{ ...texts.emptyList, image: picture }} />}
      ListFooterComponent={<MoreRows list={list} />}
      ListFooterComponentStyle={styles.wide}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Wraps both ways of marking in one runOnce, so that isMarking covers either. The second argument
 * is the notice's id or "all", which keeps the two kinds apart.
 */
function useMarking() {
  const dispatch = useAppDispatch();
  const [isMarking, runOnce] = useRunOnce();
  return {
    isMarking,
    markRead: (id: number) => runOnce(() => dispatch(markNotificationAsReaded(id)), id),
    markAllRead: () => runOnce(() => dispatch(markAllNotificationsAsReaded()), "all"),
  };
}

/** Shows the check in the header only while there are notices that can be marked as read. */
function useReadAllButton(navigation: ScreenProps<"Notifications">["navigation"], markAllRead: () => void) {
  // Archived notices and alerts don't count, so a list of nothing else has no button. The selector
  // returns a boolean, which spares a render when the rows change but the answer doesn't.
  const canRead = useTypeSelector((state) =>
    notificationsList.browsed.rows(state).some((notice) => !notice.archived && !isAlert(notice)),
  );

  // Marking everything is confirmed first. The cancel button has no handler, so it just closes the
  // alert.
  const ask = () =>
    alert(texts.readAllAlertTitle, texts.readAllAlertDescription, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.read, onPress: markAllRead },
    ]);

  // The function is what makes the check appear, so undefined removes it once the last readable
  // notice is gone.
  useHeaderParams(navigation, {
    acceptFunction: canRead ? ask : undefined,
    acceptLabel: strings.buttons.read,
    withoutGoingBack: true,
  });
}

/**
 * The negative margin cancels the content's padding of 16, so the header and the footer of the
 * list reach the screen's edges. The growing content gives the empty state the full height.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingVertical: 8 },
  wide: { marginHorizontal: -16 },
  title: { paddingTop: 8 },
});
