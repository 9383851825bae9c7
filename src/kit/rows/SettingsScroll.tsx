import type { ReactNode } from "react";
import { ScrollView } from "react-native";
import { colors } from "@/theme/palettes";

/** A screen of `SettingsSection`s. */
export const SettingsScroll = ({ children }: { children: ReactNode }) => (
  <ScrollView style={{ backgroundColor: colors.cardBackground }} contentContainerStyle={{ paddingBottom: 24 }}>
    {children}
  </ScrollView>
);
