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

/** Where the settings have a code typed. */
export const CodeBiometricScreen = ({ navigation, route }: ScreenProps<"CreateCodeScreen">) => (
  <FadeIn>
    <CodeEntry {...route.params} leave={() => navigation.goBack()} header={<HeaderBackButton />} />
  </FadeIn>
);

/** Browsers don't draw what is covered, so that nothing could be seen through it there. */
function FadeIn({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(Platform.OS === "web" || isMotionReduced() ? 1 : 0));
  useEffect(() => {
    if (Platform.OS !== "web") Animated.timing(opacity, { toValue: 1, duration: 200, useNativeDriver: true }).start();
  }, []);
  return <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>{children}</Animated.View>;
}
