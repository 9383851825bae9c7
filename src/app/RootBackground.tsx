import { StatusBar } from "expo-status-bar";
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { device } from "@/platform/device";
import { Image } from "@/platform/image";
import { baseColors } from "@/theme/palettes";
import background from "../../assets/background/image_background.png";
import logo from "../../assets/background/tarvelo_logo.png";

/** The background picture and the logo. They are visible until a screen with a background covers them. */
export function RootBackground({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const logoSize = device.os === "ios" ? { width: width * 0.4, height: height * 0.08 } : { width: 150, height: 64 };
  return (
    <View style={styles.root}>
      <StatusBar style="dark" />
      <View style={[StyleSheet.absoluteFill, styles.centred]} aria-hidden>
        <Image source={background} style={StyleSheet.absoluteFill} contentFit="fill" />
        <Image source={logo} style={logoSize} contentFit="contain" />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: baseColors.white },
  centred: { justifyContent: "center", alignItems: "center" },
});
