import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { salesChannelByIdSelector } from "@/data/dictionarySelectors";
import type { Supply } from "@/data/supplies/supplies";
import { SalesChannelsThumb } from "@/kit/sharedComponentsIndex";
import { CustomText } from "@/kit/uiKitIndex";

/** The logo and name of a supply's sales channel. */
export function SupplyChannel({ id }: { id: Supply["sales_channel_id"] }) {
  const channel = useTypeSelector((state) => salesChannelByIdSelector(state, id));
  if (!channel) return null;
  return (
    <View style={styles.channel}>
      <SalesChannelsThumb keys={[channel.key || "wildberries"]} />
      <CustomText type="caption1" style={styles.title}>
        {channel.title}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  channel: { flexDirection: "row", alignItems: "center", gap: 4 },
  title: { flexShrink: 1 },
});
