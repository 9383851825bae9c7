/*
 * Lays out a horizontal row of equal cells by arithmetic alone and draws them screen by screen.
 * `screens` says how many screen widths are filled and only grows: after the first picture, then
 * with scrolling. The handle answers a drag's questions from the same numbers, so it also knows
 * the places of cells that aren't drawn yet.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";
import { DraggingCell } from "./DraggingCell";
import type { DraggedList } from "./useDragging";

interface StripProps {
  ref?: Ref<DraggedList>;
  /** One for each cell. */
  keys: readonly string[];
  /** Including the gap after the cell. */
  cellWidth: number;
  renderCell: (place: number) => ReactNode;
  header: ReactNode;
  headerWidth: number;
  footer: ReactNode;
  scrollEnabled: boolean;
}

/**
 * A horizontal list of cells of equal width, which needs no measuring. At first only the visible cells are rendered,
 * the others when the user scrolls near them. Their space is reserved.
 */
export function Strip({ ref, keys, cellWidth, renderCell, header, headerWidth, footer, scrollEnabled }: StripProps) {
  const { width } = useWindowDimensions();
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [screens, setScreens] = useState(1);
  // Rounded up to include a cell that is partly visible. With a width of 400, a header of 84 and
  // cells of 100, one screen gives (400 - 16 - 84) / 100 = 3 cells, two give 7.
  const drawn = Math.min(Math.ceil((screens * width - EDGE - headerWidth) / cellWidth), keys.length);

  // The maximum keeps what an early scroll has already asked for.
  useAfterFirstPicture(() => setScreens((now) => Math.max(now, 2)));
  useImperativeHandle(ref, () => ({
    // Counted from the first cell, so the edge and the header are left out here and reported by
    // `getFirstItemOffset`. Heights are 0, as only the horizontal axis matters.
    getLayout: (place) => ({ x: place * cellWidth, y: 0, width: cellWidth, height: 0 }),
    getFirstItemOffset: () => EDGE + headerWidth,
    getAbsoluteLastScrollOffset: () => offset.current,
    getWindowSize: () => ({ width, height: 0 }),
    scrollToOffset: ({ offset: x, animated }) => scroll.current?.scrollTo({ x, animated }),
  }));

  return (
    <ScrollView
      ref={scroll}
      horizontal
      scrollEnabled={scrollEnabled}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.x;
        // Keeps at least one screen ready ahead: at 450 of 400 wide screens this is 2 + 2 = 4, so
        // cells reach to 1600 while the view ends at 850.
        const wanted = Math.ceil(offset.current / width) + 2;
        setScreens((now) => Math.max(now, wanted));
      }}
      contentContainerStyle={styles.content}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
    >
      {header}
      {keys.slice(0, drawn).map((key, place) => (
        <Cell key={key} place={place} width={cellWidth}>
          {renderCell(place)}
        </Cell>
      ))}
      {drawn < keys.length && <View style={{ width: (keys.length - drawn) * cellWidth }} />}
      {footer}
    </ScrollView>
  );
}

/**
 * A component of its own, because each cell needs its own ref and hooks can't run in a loop.
 */
function Cell({ place, width, children }: { place: number; width: number; children: ReactNode }) {
  const cell = useRef(null);
  return (
    <DraggingCell ref={cell} index={place} style={{ width, flexShrink: 0 }}>
      {children}
    </DraggingCell>
  );
}

const EDGE = 16;
/** The gap after each cell. */
export const GAP = 8;

/**
 * The right padding is 16 - 8 = 8, since the gap after a cell supplies the rest.
 */
const styles = StyleSheet.create({ content: { paddingLeft: EDGE, paddingRight: EDGE - GAP } });
