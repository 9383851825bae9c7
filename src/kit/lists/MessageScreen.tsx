import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";

/** Replaces a screen by a message such as an `EmptyList`. It scrolls, because large texts may need more room. */
export const MessageScreen = ({ children }: { children: ReactNode }) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  content: { flexGrow: 1, gap: 12, paddingBottom: 24 },
});
