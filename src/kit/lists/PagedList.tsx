import { FlashList } from "@shopify/flash-list";
import { type ComponentProps, isValidElement, type ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { TextButton } from "../basics/TextButton";
import { EmptyList, type EmptyListProps } from "./EmptyList";
import { FooterActivityIndicatorCustom } from "./FooterActivityIndicatorCustom";
import { RefreshControl } from "./RefreshControl";
import type { ListFailure, PagedRows } from "./usePagedList";

export interface EmptyTexts extends EmptyListProps {
  /** Offered while filters are set. */
  removeFilters?: () => void;
}

export interface PagedListProps<Row> {
  list: Omit<PagedRows<Row>, "restart" | "clear">;
  /** Draws a row. Hand `press` on to it: unlike a function made here, it stays the same, and so does the row. */
  renderItem: (row: Row, press: (row: Row) => void) => ReactElement;
  onPress?: (row: Row) => void;
  keyExtractor?: (row: Row) => string;
  /** Tells rows of different height apart: a row that leaves the screen is drawn anew as one of its own kind. */
  getItemType?: (row: Row) => string;
  /** What stands there without rows; an element is shown as it is. */
  empty?: EmptyTexts | ReactElement;
  header?: ReactElement | null;
  /** Free space above the first row, for what lies over the list. */
  top?: number;
  /** Free space below the last row, so that a floating button hides none. */
  bottom?: number;
  onScroll?: ComponentProps<typeof FlashList>["onScroll"];
  onScrollEndDrag?: ComponentProps<typeof FlashList>["onScrollEndDrag"];
  onMomentumScrollEnd?: ComponentProps<typeof FlashList>["onMomentumScrollEnd"];
}

/** Rows that load page by page. Whatever goes wrong, there is a way on. */
export function PagedList<Row>({
  list,
  renderItem,
  onPress,
  keyExtractor = idOf,
  getItemType,
  empty = {},
  header,
  top = 0,
  bottom = 0,
  ...scrollHandlers
}: PagedListProps<Row>) {
  const { rows, refreshing, refresh, loadMore } = list;
  const press = useStableCallback(onPress);

  return (
    <FlashList
      data={rows}
      renderItem={({ item }) => renderItem(item, press)}
      keyExtractor={keyExtractor}
      getItemType={getItemType}
      // A first screenful at once, not in four steps.
      overrideProps={{ initialDrawBatchSize: 8 }}
      // Else a new row on top stays out of sight.
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} progressViewOffset={top} />}
      onEndReached={loadMore}
      onEndReachedThreshold={0.3}
      ListHeaderComponent={header}
      ListEmptyComponent={<NoRows list={list} empty={empty} />}
      ListFooterComponent={<MoreRows list={list} />}
      contentContainerStyle={{ paddingTop: top, paddingBottom: bottom, flexGrow: 1 }}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      {...scrollHandlers}
    />
  );
}

const idOf = (row: unknown) => String((row as { id: unknown }).id);

interface NoRowsProps {
  list: Pick<PagedRows<unknown>, "refreshing" | "failure" | "refresh">;
  empty: EmptyTexts | ReactElement;
}

/** Why a list shows nothing, and the way on. */
export function NoRows({ list, empty }: NoRowsProps) {
  const { failure, refreshing, refresh } = list;
  const again = { buttonText: strings.refresh, onPress: refresh };

  if (failure === "noAccess") return <EmptyList noAccess {...again} />;
  if (failure) return <EmptyList {...failureTexts(failure)} {...again} />;
  if (isValidElement(empty)) return empty;

  const { removeFilters, ...texts } = empty as EmptyTexts;
  if (texts.noAccess) return <EmptyList {...texts} {...again} showText={!refreshing} />;
  return (
    <EmptyList
      {...(texts.hasFilters && removeFilters && { buttonText: strings.removeFilters, onPress: removeFilters })}
      {...texts}
      showText={!refreshing && texts.showText !== false}
    />
  );
}

interface MoreRowsProps {
  list: Pick<PagedRows<unknown>, "rows" | "loadingMore" | "failure" | "loadMore">;
}

/** Says that more is coming, or that it could not come. */
export function MoreRows({ list: { rows, loadingMore, failure, loadMore } }: MoreRowsProps) {
  if (!failure || failure === "noAccess" || rows.length === 0) {
    return <FooterActivityIndicatorCustom fetching={loadingMore} />;
  }
  return <LoadFailure failure={failure} repeat={loadMore} />;
}

/** Stands under what is there already. */
export const LoadFailure = ({ failure, repeat }: { failure: ListFailure; repeat: () => void }) => (
  <View style={styles.failure}>
    <CustomText type="caption1" color="secondaryText" style={styles.reason}>
      {failureTexts(failure).text}
    </CustomText>
    <TextButton title={strings.buttons.repeat} onPress={repeat} />
  </View>
);

const failureTexts = (failure: ListFailure) =>
  failure === "offline"
    ? { text: strings.errorInternet, secondaryText: strings.errorInternetDescription }
    : { text: strings.dashboard.dataFailed, secondaryText: strings.dashboard.dataFailedText };

const styles = StyleSheet.create({
  failure: { alignItems: "center", gap: 8, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 20 },
  reason: { textAlign: "center" },
});
