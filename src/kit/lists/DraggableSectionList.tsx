import { FlashList } from "@shopify/flash-list";
import type { ComponentProps, ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { FailsAlone } from "../overlays/FailsAlone";
import { DraggingCell } from "./DraggingCell";
import { moved } from "./dragging";
import { movable } from "./movable";
import { BUFFER } from "./PagedList";
import { RefreshControl } from "./RefreshControl";
import { Dragging, HeldRow, useDragging } from "./useDragging";

export interface DraggableRow<Row> {
  item: Row;
  index: number;
  /** Starts dragging the row, usually on a long press. */
  drag: () => void;
  isActive: boolean;
  /** Props for the row's own pressable, which let keyboards and screen readers move the row. */
  movable: object;
}

export interface DraggableSection<Row> {
  key: string;
  data: readonly Row[];
  // Declared as methods, so that one list can have sections of different types.
  renderItem(row: DraggableRow<Row>): ReactElement;
  /** Gets the rows in their new order, and the old and the new index of the dragged one. */
  onDragEnd?(result: { data: Row[]; from: number; to: number }): void;
}

type ListProps = ComponentProps<typeof FlashList>;

interface DraggableSectionListProps<Row>
  extends Pick<
    ListProps,
    | "ListEmptyComponent"
    | "ListHeaderComponent"
    | "ListFooterComponent"
    | "onEndReached"
    | "onScroll"
    | "onScrollEndDrag"
    | "onMomentumScrollEnd"
  > {
  sections: readonly DraggableSection<Row>[];
  keyExtractor: (row: Row) => string;
  /** Without it there is no pull to refresh. */
  onRefresh?: () => void;
  refreshing?: boolean;
  /** See `RefreshControl`. */
  hasRefreshButton?: boolean;
  /** Free space above the first row, below what covers the top of the list. */
  top?: number;
}

/** Sections of rows in one list. Within its section a row can be dragged to another place. */
export function DraggableSectionList<Row>({
  sections,
  keyExtractor,
  onRefresh,
  refreshing = false,
  hasRefreshButton,
  top = 0,
  ...props
}: DraggableSectionListProps<Row>) {
  const entries = flatten(sections);
  const drop = (from: number, to: number) => move(entries, from, to);
  const keyOf = ({ key, section, row }: Entry<Row>) => (section ? `${key} ${keyExtractor(row)}` : key);
  const { list, rows, start, dragging, touches } = useDragging({
    rows: entries,
    keyOf,
    onDrop: drop,
    leastDistance: 50,
  });

  const renderEntry = ({ section, row, index }: Entry<Row>, place: number, isActive: boolean) => {
    if (!section) return <View style={styles.gap} />;
    const first = place - index;
    const count = section.data.length;
    const drawn = section.renderItem({
      item: row,
      index,
      drag: () => start(place, first, first + count - 1),
      isActive,
      movable: movable({ index, count, isHorizontal: false, move: (step) => drop(place, place + step) }),
    });
    return <FailsAlone subject={row}>{drawn}</FailsAlone>;
  };

  return (
    <View style={styles.fill} {...touches}>
      <Dragging value={dragging}>
        <FlashList
          ref={list}
          data={rows}
          renderItem={({ item, index }) => renderEntry(item, index, false)}
          keyExtractor={keyOf}
          getItemType={({ key, section }) => (section ? key : "gap")}
          // Only where rows can be dragged: these cells slow down fast scrolling.
          CellRendererComponent={sections.some(({ onDragEnd }) => onDragEnd) ? DraggingCell : undefined}
          // Renders the first screenful in one batch instead of four.
          overrideProps={{ initialDrawBatchSize: 8 }}
          drawDistance={BUFFER}
          maintainVisibleContentPosition={{ disabled: true }}
          scrollEnabled={dragging.from === undefined}
          refreshControl={
            onRefresh && (
              <RefreshControl
                refreshing={refreshing}
                onRefresh={onRefresh}
                progressViewOffset={top}
                hasButton={hasRefreshButton}
              />
            )
          }
          onEndReachedThreshold={0.3}
          contentContainerStyle={{ paddingTop: top, flexGrow: 1 }}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          {...props}
        />
        <HeldRow>{(place) => rows[place] && renderEntry(rows[place], place, true)}</HeldRow>
      </Dragging>
    </View>
  );
}

/** A row, or the gap above a section. */
type Entry<Row> =
  | { key: string; section: DraggableSection<Row>; row: Row; index: number }
  | { key: string; section?: undefined; row?: undefined; index?: undefined };

function flatten<Row>(sections: readonly DraggableSection<Row>[]): Entry<Row>[] {
  return sections.flatMap((section, place) => [
    ...(place > 0 ? [{ key: `above ${section.key}` }] : []),
    ...section.data.map((row, index) => ({ key: section.key, section, row, index })),
  ]);
}

function move<Row>(entries: Entry<Row>[], from: number, to: number) {
  const entry = entries[from];
  if (!entry?.section) return;
  const { section, index } = entry;
  const target = index + to - from;
  section.onDragEnd?.({ data: moved(section.data, index, target), from: index, to: target });
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gap: { height: 16, backgroundColor: colors.cardBackground },
});
