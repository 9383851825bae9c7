import { FlashList } from "@shopify/flash-list";
import { type ComponentProps, isValidElement, type ReactElement, useState } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { afterFirstPicture } from "@/platform/firstPicture";
import { strings } from "@/texts/strings";
import { FailsAlone } from "../overlays/FailsAlone";
import { EmptyList, type EmptyListProps } from "./EmptyList";
import { FooterActivityIndicatorCustom } from "./FooterActivityIndicatorCustom";
import { failureTexts, LoadFailure } from "./LoadFailure";
import { RefreshControl } from "./RefreshControl";
import { useFreshRows } from "./useFreshRows";
import type { PagedRows } from "./usePagedList";
import { useWhileSeen } from "./useWhileSeen";

export interface EmptyTexts extends EmptyListProps {
  /** Offered while filters are set. */
  removeFilters?: () => void;
}

export interface PagedListProps<Row> {
  list: PagedRows<Row>;
  /** Renders a row. Pass it `press`, which stays the same, so that the rows don't render again each time. */
  renderItem: (row: Row, press: (row: Row) => void) => ReactElement;
  onPress?: (row: Row) => void;
  keyExtractor?: (row: Row) => string;
  /** For rows of different height: a row that leaves the screen is recycled only for one of the same type. */
  getItemType?: (row: Row) => string;
  /** The empty state: texts, or an element. */
  empty?: EmptyTexts | ReactElement;
  header?: ReactElement | null;
  /** Free space above the first row, below what covers the top of the list. */
  top?: number;
  /** Free space below the last row, so that a floating button doesn't cover it. */
  bottom?: number;
  onScroll?: ComponentProps<typeof FlashList>["onScroll"];
  onScrollEndDrag?: ComponentProps<typeof FlashList>["onScrollEndDrag"];
  onMomentumScrollEnd?: ComponentProps<typeof FlashList>["onMomentumScrollEnd"];
}

/** How far beyond the screen rows are rendered. */
export const BUFFER = 250;

/** A list that loads page by page. After any failure it offers to try again. */
export function PagedList<Row>({
  list: current,
  renderItem,
  onPress,
  keyExtractor = idOf,
  getItemType,
  empty = {},
  header,
  top = 0,
  bottom = 0,
  onScroll,
  ...scrollHandlers
}: PagedListProps<Row>) {
  const list = useWhileSeen(current);
  const { rows, refreshing, refresh, loadMore } = list;
  const press = useStableCallback(onPress);
  const noteOffset = useFreshRows(list.refreshQuietly);
  // Try again after a failure whenever the screen comes back into sight.
  useOnSight(() => {
    if (current.failure && current.rows.length === 0) refresh();
  });
  const [drawDistance, setDrawDistance] = useState(0);
  const scroll: PagedListProps<Row>["onScroll"] = (event) => {
    noteOffset(event.nativeEvent.contentOffset.y);
    onScroll?.(event);
  };

  return (
    <FlashList
      data={rows}
      renderItem={({ item }) => <FailsAlone subject={item}>{renderItem(item, press)}</FailsAlone>}
      keyExtractor={keyExtractor}
      getItemType={getItemType}
      // Renders the first screenful in one batch instead of four.
      overrideProps={{ initialDrawBatchSize: 8 }}
      // At first only the visible rows. Those beyond the screen follow after the first frame.
      drawDistance={drawDistance}
      onLoad={() => afterFirstPicture(() => setDrawDistance(BUFFER))}
      // Otherwise a new first row stays above the visible ones.
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} progressViewOffset={top} />}
      onEndReached={loadMore}
      onEndReachedThreshold={0.3}
      ListHeaderComponent={
        <>
          <OldRows list={list} />
          {header}
        </>
      }
      ListEmptyComponent={<NoRows list={list} empty={empty} />}
      ListFooterComponent={<MoreRows list={list} />}
      contentContainerStyle={{ paddingTop: top, paddingBottom: bottom, flexGrow: 1 }}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onScroll={scroll}
      {...scrollHandlers}
    />
  );
}

const idOf = (row: unknown) => String((row as { id: unknown }).id);

interface NoRowsProps {
  list: Pick<PagedRows<unknown>, "refreshing" | "failure" | "refresh">;
  empty: EmptyTexts | ReactElement;
}

/** The reason why a list is empty, with a button to go on. */
export function NoRows({ list, empty }: NoRowsProps) {
  const { failure, refreshing, refresh } = list;
  const again = { buttonText: strings.refresh, onPress: refresh };

  if (failure === "noAccess") return <EmptyList noAccess {...again} />;
  if (failure) return <EmptyList {...failureTexts[failure]} {...again} />;
  if (isValidElement(empty)) return empty;

  const { removeFilters, ...texts } = empty as EmptyTexts;
  if (texts.noAccess) return <EmptyList {...texts} {...again} showText={!refreshing} />;
  return (
    <EmptyList
      {...(texts.hasFilters && removeFilters && { buttonText: strings.removeFilters, onPress: removeFilters })}
      {...texts}
      showText={!refreshing}
    />
  );
}

/** Tells that a refresh failed: the rows may be outdated. */
export const OldRows = ({ list: { rows, failure, refresh } }: { list: PagedRows<unknown> }) =>
  failure && rows.length > 0 ? <LoadFailure failure={failure} repeat={refresh} /> : null;

/** Shows that the next page loads, or that this failed. */
export const MoreRows = ({ list: { loadingMore, moreFailure, loadMore } }: { list: PagedRows<unknown> }) =>
  moreFailure ? (
    <LoadFailure failure={moreFailure} repeat={loadMore} />
  ) : (
    <FooterActivityIndicatorCustom fetching={loadingMore} />
  );
