import type { ComponentProps } from "react";
import { View } from "react-native";
import { NotificationRow } from "@/kit/sharedComponentsIndex";

/** A notice above the figures about missing data. */
export const AnalyticsNotice = (item: ComponentProps<typeof NotificationRow>["item"]) => (
  <View style={{ paddingHorizontal: 16, paddingTop: 8 }}>
    <NotificationRow item={item} />
  </View>
);
