import { useRef } from "react";
import { FlatList, type FlatListProps, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useScrollBarFlash } from "./useScrollBarFlash";

interface SheetListProps<Item> extends FlatListProps<Item> {
  /** A row that is visible when the list opens. */
  startIndex?: number;
}

/** The list of a sheet that can have many rows: only those near the visible ones are rendered. */
export function SheetList<Item>({ startIndex = 0, contentContainerStyle, ...props }: SheetListProps<Item>) {
  const list = useScrollBarFlash<FlatList<Item>>();
  const hasOpened = useRef(false);

  const open = () => {
    if (hasOpened.current) return;
    hasOpened.current = true;
    // Two rows above it stay visible, so that it doesn't look like the first.
    if (startIndex > 2) list.current?.scrollToIndex({ index: startIndex - 2, animated: false });
  };

  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      ref={list}
      // More rows than fit, so that the sheet has its final height at once.
      initialNumToRender={24 + startIndex}
      onContentSizeChange={open}
      onScrollToIndexFailed={() => undefined}
      keyboardShouldPersistTaps="handled"
      alwaysBounceVertical={false}
      contentContainerStyle={[
        { paddingTop: 24, paddingBottom: Math.max(height * 0.035, bottom) },
        contentContainerStyle,
      ]}
      {...props}
    />
  );
}
