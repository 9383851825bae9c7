import { FlatList, type FlatListProps, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** The rows of a sheet that scrolls by itself. However many there are, only those in sight are drawn. */
export function SheetList<Item>({ contentContainerStyle, ...props }: FlatListProps<Item>) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      // More than fit, so that the sheet has its height from the start.
      initialNumToRender={24}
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
