import { type ReactNode, useEffect, useState } from "react";
import { Animated, Platform, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { onBack } from "@/platform/back";
import { isMotionReduced } from "@/platform/reducedMotion";

interface SlidingScreenProps {
  children: ReactNode;
  /** Called by the back button. */
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Fills an `Overlay` and slides up when it opens. */
export function SlidingScreen({ children, onClose, style }: SlidingScreenProps) {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [offset] = useState(() => new Animated.Value(isMotionReduced() ? 0 : height));
  const close = useStableCallback(onClose);

  useEffect(() => {
    Animated.timing(offset, { toValue: 0, duration: 300, useNativeDriver: Platform.OS !== "web" }).start();
  }, [offset]);

  useEffect(
    () =>
      onBack(() => {
        close();
        return true;
      }),
    [],
  );

  return (
    <Animated.View style={[styles.screen, style, { paddingTop: top, transform: [{ translateY: offset }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
