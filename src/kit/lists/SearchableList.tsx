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
  /** What stands there when a search finds nothing, in place of the usual advice. */
  emptyFound?: EmptyTexts;
  /** Draws the browsed rows where they are more than a `PagedList` of rows like the found ones. */
  renderBrowsed?: (place: Place) => ReactElement;
  /** What floats above the rows. */
  children?: ReactNode;
}

/** Where the search bar and a floating button leave room, and what has to hear of the scrolling. */
type Place = Required<Pick<PagedListProps<unknown>, "top" | "bottom">> &
  Pick<PagedListProps<unknown>, "onScroll" | "onScrollEndDrag" | "onMomentumScrollEnd">;

/** A list under its search bar. While the user searches, the found rows cover the others, which keep their place. */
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
      {/* Before the rows, which may have no end: keys and screen readers come by. */}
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
              top={searchBarHeight(false)}
              bottom={ACTION_BUTTON_ROOM}
            />
          </View>
        </View>
      )}
    </View>
  );
}

/** Until there is an answer, nothing may look like one. */
const nothingYet = <View />;

const ACTION_BUTTON_ROOM = 96;

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden" },
  rows: { ...StyleSheet.absoluteFill, backgroundColor: colors.screenBackground },
  found: { flex: 1 },
  oldRows: { opacity: 0.4 },
});
