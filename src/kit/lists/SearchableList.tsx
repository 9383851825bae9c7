import { type ComponentProps, isValidElement, type ReactElement, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { type EmptyTexts, PagedList, type PagedListProps } from "./PagedList";
import { SearchBar, searchBarHeight } from "./SearchBar";
import { useRestingOffset } from "./useRestingOffset";
import type { SearchableRows } from "./useSearchableList";

interface SearchableListProps<Row>
  extends Pick<
      PagedListProps<Row>,
      "renderItem" | "onPress" | "keyExtractor" | "getItemType" | "empty" | "header" | "onScroll"
    >,
    Pick<ComponentProps<typeof SearchBar>, "selectMode" | "renderSelectRow"> {
  /** From `useSearchableList`. */
  list: SearchableRows<Row>;
  filtersRow?: ReactElement;
  /** The empty state of a search without results. */
  emptyFound?: EmptyTexts;
  /** Renders the browsed rows, if a `PagedList` isn't enough for them. */
  renderBrowsed?: (place: Place) => ReactElement;
  /** Floats above the rows. */
  children?: ReactNode;
}

/** The space that the search bar and a floating button need, and the scroll handlers. */
type Place = Required<Pick<PagedListProps<unknown>, "top" | "bottom">> &
  Pick<PagedListProps<unknown>, "onScroll" | "onScrollEndDrag" | "onMomentumScrollEnd">;

/** A list with its search bar. During a search the found rows cover the browsed ones, which keep their offset. */
export function SearchableList<Row>({
  list,
  filtersRow,
  selectMode,
  renderSelectRow,
  empty,
  emptyFound = { searchMode: true },
  onScroll,
  renderBrowsed,
  children,
  ...rows
}: SearchableListProps<Row>) {
  const { browsed, found, searchMode, noAccess } = list;
  const [offset, scrollHandlers] = useRestingOffset(onScroll);
  const isOld = found.rows.length > 0 && !found.isAnswer;
  const place: Place = { top: searchBarHeight(!!filtersRow), bottom: ACTION_BUTTON_ROOM, ...scrollHandlers };
  const texts = isValidElement(empty) ? empty : { ...empty, noAccess };

  return (
    <View style={styles.screen}>
      <SearchBar
        searchMode={searchMode}
        toggleSearchMode={list.setSearchMode}
        searchFunction={list.search}
        clearFunction={list.clearSearch}
        textFunction={list.setText}
        scrollAnimationValue={offset}
        renderFiltersRow={filtersRow && (() => filtersRow)}
        selectMode={selectMode}
        renderSelectRow={renderSelectRow}
      />
      {/* Before the rows, so that the Tab key and screen readers reach it: the rows may be endless. */}
      {children}
      <View style={styles.rows} aria-hidden={searchMode} {...{ inert: searchMode }}>
        {renderBrowsed?.(place) ?? <PagedList {...rows} list={browsed} empty={texts} {...place} />}
      </View>
      {searchMode && (
        <View style={styles.rows}>
          <View style={[styles.found, isOld && styles.oldRows]} aria-busy={isOld}>
            <PagedList
              {...rows}
              list={found}
              empty={found.isAnswer || noAccess ? { ...emptyFound, noAccess } : nothingYet}
              // A search hides the row of filters, but not the selection's bar, which replaces that row.
              top={searchBarHeight(!!filtersRow && !!selectMode)}
              bottom={ACTION_BUTTON_ROOM}
            />
          </View>
        </View>
      )}
    </View>
  );
}

/** Shown until the first answer: "nothing found" would be wrong. */
const nothingYet = <View />;

const ACTION_BUTTON_ROOM = 96;

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden" },
  rows: { ...StyleSheet.absoluteFill, backgroundColor: colors.screenBackground },
  found: { flex: 1 },
  oldRows: { opacity: 0.4 },
});
