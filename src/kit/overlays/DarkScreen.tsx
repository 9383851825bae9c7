import { StatusBar } from "expo-status-bar";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { baseColors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { BackButton } from "../header/BackButton";
import { SlidingScreen } from "./SlidingScreen";

interface DarkScreenProps {
  children: ReactNode;
  title?: string;
  onClose: () => void;
}

/** Fills an `Overlay` with black, for pictures, videos and the camera. */
export function DarkScreen({ children, title, onClose }: DarkScreenProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <SlidingScreen onClose={onClose} style={styles.screen}>
      <StatusBar style="light" />
      <View style={styles.header}>
        <BackButton onPress={onClose} iconColor={baseColors.white} />
        {title && (
          <CustomText type="h4" color="white" numberOfLines={1} accessibilityRole="header" style={styles.title}>
            {title}
          </CustomText>
        )}
      </View>
      <View style={[styles.content, { paddingBottom: bottom }]}>{children}</View>
    </SlidingScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: baseColors.black },
  header: { height: APPBAR_HEIGHT, flexDirection: "row", alignItems: "center" },
  title: { flex: 1, paddingRight: 16 },
  content: { flex: 1 },
});
