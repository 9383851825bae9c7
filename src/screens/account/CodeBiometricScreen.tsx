import { type ReactNode, useEffect, useState } from "react";
import { Animated, Platform, StyleSheet } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { isMotionReduced } from "@/platform/reducedMotion";
import { CodeEntry, type CodeUse } from "./CodeEntry";

declare module "@/core/navigation" {
  interface Routes {
    CreateCodeScreen: CodeUse;
  }
}

/** The entry code as a screen, opened from the settings. The lock screen is `Lock`. */
export const CodeBiometricScreen = ({ navigation, route }: ScreenProps<"CreateCodeScreen">) => (
  <FadeIn>
    <CodeEntry {...route.params} leave={() => navigation.goBack()} header={<HeaderBackButton />} />
  </FadeIn>
);

/** Not in browsers, where the screen below isn't painted and couldn't shine through. */
function FadeIn({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(Platform.OS === "web" || isMotionReduced() ? 1 : 0));
  useEffect(() => {
    if (Platform.OS !== "web") Animated.timing(opacity, { toValue: 1, duration: 200, useNativeDriver: true }).start();
  }, []);
  return <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>{children}</Animated.View>;
}
