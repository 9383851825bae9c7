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

/** How far beyond the screen rows are kept ready for whoever scrolls. */
export const BUFFER = 250;

/** Rows that load page by page. Whatever goes wrong, there is a way on. */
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
  // Whoever looks again after a failure hopes for better.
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
      // A first screenful at once, not in four steps.
      overrideProps={{ initialDrawBatchSize: 8 }}
      // The rows in sight first. Those below the screen follow once these were seen.
      drawDistance={drawDistance}
      onLoad={() => afterFirstPicture(() => setDrawDistance(BUFFER))}
      // Else a new row on top stays out of sight.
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

/** Why a list shows nothing, and the way on. */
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

/** Says that there was no news when it was asked for: the rows are those of before. */
export const OldRows = ({ list: { rows, failure, refresh } }: { list: PagedRows<unknown> }) =>
  failure && rows.length > 0 ? <LoadFailure failure={failure} repeat={refresh} /> : null;

/** Says that more is coming, or that it could not come. */
export const MoreRows = ({ list: { loadingMore, moreFailure, loadMore } }: { list: PagedRows<unknown> }) =>
  moreFailure ? (
    <LoadFailure failure={moreFailure} repeat={loadMore} />
  ) : (
    <FooterActivityIndicatorCustom fetching={loadingMore} />
  );
