/*
 * Wraps a sheet's content in a scroll view that flashes its scroll bar after opening. Rows and
 * buttons inside react to the first tap even while the keyboard is open.
 */
import type { ReactNode } from "react";
import { ScrollView, type StyleProp, useWindowDimensions, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useScrollBarFlash } from "./useScrollBarFlash";

interface Props {
  children: ReactNode;
  /**
   * Applied after the shared paddings, so it can override them.
   */
  style?: StyleProp<ViewStyle>;
}

/** The scrolled content of a sheet, with the paddings that all sheets share. */
export function SheetScroll({ children, style }: Props) {
  // The bottom padding is 3.5% of the window's height or the safe area, whichever is larger: at a
  // height of 800 that is 28, so an inset of 34 wins.
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const view = useScrollBarFlash<ScrollView>();
  return (
    <ScrollView
      ref={view}
      contentContainerStyle={[
        { paddingTop: 24, paddingHorizontal: 16, paddingBottom: Math.max(height * 0.035, bottom) },
        style,
      ]}
      keyboardShouldPersistTaps="handled"
      alwaysBounceVertical={false}
    >
      {children}
    </ScrollView>
  );
}
