import type { ComponentProps } from "react";
import { View } from "react-native";
import { NotificationRow } from "@/kit/sharedComponentsIndex";

/** Stands above the figures and tells what they lack. */
export const AnalyticsNotice = (item: ComponentProps<typeof NotificationRow>["item"]) => (
  <View style={{ paddingHorizontal: 16, paddingTop: 8 }}>
    <NotificationRow item={item} />
  </View>
);
