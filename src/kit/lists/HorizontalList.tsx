import type { ReactElement, ReactNode } from "react";
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from "react-native";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { CardNB } from "../basics/CardNB";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import type { DraggableRow } from "./DraggableSectionList";
import { moved } from "./dragging";
import { movable } from "./movable";
import { GAP, Strip } from "./Strip";
import { type DraggedList, Dragging, HeldRow, useDragging } from "./useDragging";

interface HorizontalListProps<Item> {
  data: readonly Item[];
  renderItem: (tile: DraggableRow<Item>) => ReactElement;
  /** By default the item's `id`, or its index. */
  keyExtractor?: (item: Item, index: number) => string;
  title?: string;
  /** Gets the items in their new order, and the old and the new index of the dragged one. */
  onDragEnd?: (result: { data: Item[]; from: number; to: number }) => void;
  /** The tile before the items, by default the one that calls `addFunction`. */
  header?: ReactElement;
  /** How many tiles the header has. */
  headerTiles?: number;
  addFunction?: () => void;
  /** The tile after the items, by default a spinner while `fetching`. */
  footer?: ReactElement;
  fetching?: boolean;
  /** By default the tiles are square. */
  tileWidth?: number;
}

/** A strip of tiles that can be dragged to another place. Renders nothing if it is empty and nothing can be added. */
export function HorizontalList<Item>({
  data,
  renderItem,
  keyExtractor = keyOf,
  title,
  onDragEnd,
  addFunction,
  header,
  headerTiles = 1,
  fetching,
  footer,
  tileWidth,
}: HorizontalListProps<Item>) {
  const size = useTileSize();
  const drop = (from: number, to: number) => onDragEnd?.({ data: moved(data, from, to), from, to });
  const { list, rows, start, dragging, touches } = useDragging<Item, DraggedList>({
    rows: data,
    keyOf: keyExtractor,
    onDrop: drop,
    isHorizontal: true,
  });
  const count = rows.length;
  const renderTile = (item: Item, index: number, isActive: boolean) =>
    renderItem({
      item,
      index,
      drag: () => start(index, 0, count - 1),
      isActive,
      movable: movable({ index, count, isHorizontal: true, move: (step) => drop(index, index + step) }),
    });

  const hasHeader = !!header || !!addFunction;
  if (count === 0 && !hasHeader && !footer && !fetching) return null;
  return (
    <CardNB style={styles.card}>
      {title && (
        <CustomText type="h4" accessibilityRole="header" style={styles.title}>
          {title}
        </CustomText>
      )}
      <View {...touches}>
        <Dragging value={dragging}>
          <Strip
            ref={list}
            keys={rows.map(keyExtractor)}
            cellWidth={(tileWidth ?? size) + GAP}
            headerWidth={hasHeader ? headerTiles * (size + GAP) : 0}
            scrollEnabled={dragging.from === undefined}
            renderCell={(index) => rows[index] && renderTile(rows[index], index, false)}
            header={header ?? <StandartHeader addFunction={addFunction} title={title} />}
            footer={footer ?? <StandartFooter fetching={fetching} />}
          />
          <HeldRow gap={GAP}>{(place) => rows[place] && renderTile(rows[place], place, true)}</HeldRow>
        </Dragging>
      </View>
    </CardNB>
  );
}

const keyOf = (item: unknown, index: number) => String((item as { id?: unknown }).id || index);

/** The tile that adds an item. */
function StandartHeader({ addFunction, title }: { addFunction?: () => void; title?: string }) {
  return addFunction ? (
    <AddTile onPress={addFunction} label={spokenName(strings.buttons.add, title)}>
      <TarveloIcon name="plus" size={24} color={colors.primary} />
      <CustomText type="caption1" color="buttonText" maxFontSizeMultiplier={1.2}>
        {strings.buttons.add}
      </CustomText>
    </AddTile>
  ) : null;
}

interface AddTileProps {
  children: ReactNode;
  label: string;
  onPress: () => void;
}

/** A square as large as the pictures beside it. */
export function AddTile({ children, label, onPress }: AddTileProps) {
  const size = useTileSize();
  return (
    <View style={styles.cell}>
      <NativeTouchable
        onPress={onPress}
        accessibilityLabel={label}
        style={[styles.square, styles.add, { width: size, height: size }]}
      >
        {children}
      </NativeTouchable>
    </View>
  );
}

export function StandartFooter({ fetching = false }: { fetching?: boolean }) {
  const size = useTileSize();
  if (!fetching) return null;
  return (
    <View style={[styles.square, { width: size, height: size }]}>
      <ActivityIndicator size="large" color={colors.loader} />
    </View>
  );
}

/** The height of a strip's tiles. */
export const useTileSize = () => useWindowDimensions().width / 4;

const styles = StyleSheet.create({
  card: { paddingVertical: 12 },
  title: { paddingHorizontal: 16, paddingBottom: 8 },
  cell: { paddingRight: GAP },
  square: { alignItems: "center", justifyContent: "center", gap: 4 },
  add: { borderWidth: 1, borderColor: colors.blue_1, borderRadius: 8 },
});
