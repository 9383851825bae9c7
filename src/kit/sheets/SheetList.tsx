import { useRef } from "react";
import { FlatList, type FlatListProps, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

interface SheetListProps<Item> extends FlatListProps<Item> {
  /** A row that is in sight when the list opens. */
  startIndex?: number;
}

/** The rows of a sheet that scrolls by itself. However many there are, only those in sight are drawn. */
export function SheetList<Item>({ startIndex = 0, contentContainerStyle, ...props }: SheetListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const hasOpened = useRef(false);

  const open = () => {
    if (hasOpened.current) return;
    hasOpened.current = true;
    // With the rows above it, it isn't taken for the first one.
    if (startIndex > 2) list.current?.scrollToIndex({ index: startIndex - 2, animated: false });
  };

  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      ref={list}
      // More than fit, so that the sheet has its height from the start.
      initialNumToRender={24 + startIndex}
      onContentSizeChange={open}
      onScrollToIndexFailed={() => undefined}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      alwaysBounceVertical={false}
      contentContainerStyle={[
        { paddingTop: 24, paddingBottom: Math.max(height * 0.035, bottom) },
        contentContainerStyle,
      ]}
      {...props}
    />
  );
}
