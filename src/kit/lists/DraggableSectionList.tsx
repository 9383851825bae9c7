import { FlashList } from "@shopify/flash-list";
import type { ComponentProps, ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { RefreshControl } from "./RefreshControl";
import { Dragging, DraggingCell, useDragging } from "./useDragging";

export interface DraggableRow<Row> {
  item: Row;
  index: number;
  /** Starts dragging the row, as a rule on a long press. */
  drag: () => void;
  isActive: boolean;
}

export interface DraggableSection<Row> {
  key: string;
  data: readonly Row[];
  // Methods, so that sections of different records can stand in one list.
  renderItem(row: DraggableRow<Row>): ReactElement;
  /** Gets the rows in their new order, and where the dragged one was and is. */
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
  onRefresh: () => void;
  refreshing: boolean;
  /** Free space above the first row, for what lies over the list. */
  top?: number;
}

/** Sections of rows in one list. Within its section a row can be dragged to another place. */
export function DraggableSectionList<Row>({
  sections,
  keyExtractor,
  onRefresh,
  refreshing,
  top = 0,
  ...list
}: DraggableSectionListProps<Row>) {
  const entries = flatten(sections);
  const { ref, dragging, start, touches } = useDragging<Entry<Row>>((from, to) => move(entries, from, to));

  return (
    <View style={styles.fill} {...touches}>
      <Dragging value={dragging}>
        <FlashList
          ref={ref}
          data={entries}
          renderItem={({ item: { section, row, index }, index: place }) => {
            if (!section) return <View style={styles.gap} />;
            const first = place - index;
            const drag = () => start(place, first, first + section.data.length - 1);
            return section.renderItem({ item: row, index, drag, isActive: dragging.from === place });
          }}
          keyExtractor={({ section, row, key }) => (section ? `${key} ${keyExtractor(row)}` : key)}
          getItemType={({ key, section }) => (section ? key : "gap")}
          CellRendererComponent={DraggingCell}
          maintainVisibleContentPosition={{ disabled: true }}
          scrollEnabled={dragging.from === undefined}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={top} />}
          onEndReachedThreshold={0.3}
          contentContainerStyle={{ paddingTop: top, flexGrow: 1 }}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          {...list}
        />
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
  const { section, row, index } = entry;
  const target = index + to - from;
  const data = [...section.data];
  data.splice(index, 1);
  data.splice(target, 0, row);
  section.onDragEnd?.({ data, from: index, to: target });
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gap: { height: 16, backgroundColor: colors.cardBackground },
});
