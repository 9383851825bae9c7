/*
 * Shows how many reviews there are and how the store is rated, and leads to the lists behind these
 * numbers. The totals and the channels are loaded separately but refreshed together, and both are
 * read from the store. Without access, or with nothing to show, one empty state replaces the whole
 * content. Each count sets the filter of the reviews before it opens their list, so the list
 * matches the pressed row.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { getFeedbackChannels } from "@/core/dictionaries";
import { navigate, type ScreenProps } from "@/core/navigation";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useOutdated } from "@/core/requests/outdated";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { NotificationTypes } from "@/data/account/notificationTypes";
import { feedbackChannelsSelector } from "@/data/dictionarySelectors";
import { type FeedbacksFilter, feedbacksDefaults } from "@/data/filters/feedbacksFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { getFeedbackTotals } from "@/data/messages/feedbacks";
import { ShadowLine } from "@/kit/header/ShadowLine";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { NoRows } from "@/kit/lists/PagedList";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { useLoad } from "@/kit/lists/useLoad";
import { NotificationRow, SummaryCard } from "@/kit/sharedComponentsIndex";
import { CustomText } from "@/kit/uiKitIndex";
import { formatNumber } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import feedbacksPicture from "../../../../assets/empty-list/feedbacks.png";
import { FeedbackStoreRatings } from "./FeedbackStoreRatings";
import { FeedbacksCountRow } from "./FeedbacksCountRow";

declare module "@/core/navigation" {
  interface Routes {
    FeedbacksOverview: undefined;
  }
}

const { overview, notifications } = strings.feedback;

/** The numbers of reviews, and the store's ratings. */
export function FeedbacksOverviewScreen({ navigation }: ScreenProps<"FeedbacksOverview">) {
  const dispatch = useAppDispatch();
  // Two independent loads: the failure of one does not keep the other from filling its part of the
  // screen.
  const totalsLoad = useLoad(getFeedbackTotals);
  const channelsLoad = useLoad(() => getFeedbackChannels());
  const { totals, noAccess } = useTypeSelector((state) => state.feedbacks);
  const channels = useTypeSelector(feedbackChannelsSelector);

  // The spinner stays until both loads have finished. If both fail, the failure of the totals is
  // the one shown.
  const refreshing = totalsLoad.refreshing || channelsLoad.refreshing;
  const failure = totalsLoad.failure ?? channelsLoad.failure;
  // Serves the pull gesture and the repeat button, and restarts both loads even if only one has
  // failed.
  const refresh = () => {
    totalsLoad.refresh();
    channelsLoad.refresh();
  };
  // Only the totals are passed for a quiet refresh on sight; the channels are reloaded by the
  // refresh above.
  useOnSight(totalsLoad.refreshQuietly, useOutdated());

  // With 12 reviews the content is shown even if there are no channels. With 0 reviews it needs
  // both a channel and an answer for the totals: 2 channels and an answer give the content with a
  // notice, while 2 channels without an answer give the empty state.
  const hasFeedbacks = totals.all > 0;
  // Before the first answer the totals are zeros.
  const isEmpty = !hasFeedbacks && (!channels.length || !totalsLoad.answer);

  // The choice is laid over the defaults and not over the current filter, so a channel or comment
  // type chosen earlier does not narrow the list. The positive row, for example, sets state "new"
  // and ratings 5 and 4 and leaves the rest at its default. The filter is set before navigating,
  // so the list already finds it when it opens.
  const openFeedbacks = (chosen: Pick<FeedbacksFilter, "state" | "rating">) => {
    dispatch(setFilter({ filtersName: FiltersNames.Feedbacks, filterObject: { ...feedbacksDefaults, ...chosen } }));
    navigation.navigate("Feedbacks");
  };
  // The filter is reset first, so choices from an earlier visit do not limit the ratings.
  const openRatings = () => {
    dispatch(resetFilter(FiltersNames.FeedbacksProductsRating));
    navigation.navigate("FeedbacksProductsRating");
  };

  // In the empty state a failure is held back while a refresh runs, so an old error is not shown
  // beside a new attempt. In the filled state it stands above the numbers, which remain visible.
  // The rows split the new reviews by stars: 5 and 4 are positive, and 3, 2 and 1 are negative.
  // The last row sets no state and no rating, and so covers all of them.
  return (
    <View style={styles.screen}>
      <ShadowLine />
      <ScrollView
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {isEmpty || noAccess ? (
          <NoRows
            list={{ refreshing, refresh, failure: refreshing ? undefined : failure }}
            empty={{
              noAccess,
              image: feedbacksPicture,
              text: overview.empty.title,
              secondaryText: overview.empty.description,
              buttonText: strings.buttons.connect,
              onPress: openHome,
            }}
          />
        ) : (
          <>
            {failure && <LoadFailure failure={failure} repeat={refresh} />}
            {!hasFeedbacks && (
              <View style={styles.notice}>
                <NotificationRow
                  item={{
                    type: NotificationTypes.Info,
                    title: notifications.noData,
                    text: notifications.noDataDescription,
                  }}
                />
              </View>
            )}
            <CustomText type="caption1" color="secondaryText" style={styles.description}>
              {overview.description}
            </CustomText>
            <SummaryCard
              title={overview.newReviews}
              segments={[{ items: [{ value: formatNumber(totals.new, 0) }] }]}
              containerStyle={styles.summary}
            />
            <FeedbacksCountRow
              title={overview.positive}
              kind="good"
              count={totals.new_good}
              onPress={() => openFeedbacks({ state: "new", rating: [5, 4] })}
            />
            <FeedbacksCountRow
              title={overview.negative}
              kind="bad"
              count={totals.new_bad}
              onPress={() => openFeedbacks({ state: "new", rating: [3, 2, 1] })}
            />
            <View style={styles.all}>
              <FeedbacksCountRow
                title={overview.allReviews}
                kind="all"
                count={totals.all}
                onPress={() => openFeedbacks({ state: null, rating: [] })}
                withTopBorder
              />
            </View>
            <FeedbackStoreRatings data={channels} connect={openHome} navigateToProductsRating={openRatings} />
          </>
        )}
      </ScrollView>
    </View>
  );
}

/** The home screen lists the sales channels, where new ones are connected. */
const openHome = () => navigate("HomeStack", { screen: "Home" });

/**
 * The content grows to at least the height of the scroll view, which gives the empty state the
 * whole area to fill.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.cardBackground },
  content: { flexGrow: 1, paddingBottom: 16 },
  notice: { paddingHorizontal: 16, paddingTop: 8 },
  description: { padding: 16, paddingBottom: 8 },
  summary: { marginBottom: 0, borderBottomWidth: 1 },
  all: { marginVertical: 16 },
});
