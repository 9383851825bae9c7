import { useEffect, useState } from "react";
import { ActivityIndicator, Animated, Platform, StyleSheet } from "react-native";
import { onBack } from "@/platform/back";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { Overlay } from "./OverlayHost";

/** Covers the whole app while something runs that must not be interrupted. The back button does nothing. */
export const LoaderOverlay = ({ opened }: { opened: boolean }) =>
  opened && (
    <Overlay name={strings.loading} close={undefined}>
      <Veil />
    </Overlay>
  );

function Veil() {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => onBack(() => true), []);
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: Platform.OS !== "web" }).start();
  }, [opacity]);

  return (
    <Animated.View style={[styles.veil, { opacity }]}>
      <ActivityIndicator size="large" color={colors.loader} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "rgba(139, 145, 139, 0.4)" },
});
