import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { SalesChannelsThumb } from "@/kit/sharedComponentsIndex";
import { CustomText } from "@/kit/uiKitIndex";

interface Props {
  ids: readonly (number | string)[] | undefined;
  /** Shows the logos of all channels, but only the first name. */
  short?: boolean;
}

/** The sales channels of a product. Ids of channels that the store no longer has are skipped. */
export function ChannelsLine({ ids = [], short = false }: Props) {
  const all = useTypeSelector(salesChannelsSelector);
  const channels = ids.flatMap((id) => all.find((channel) => channel.id === id) ?? []);
  if (channels.length === 0) return null;
  return (
    <View style={styles.line}>
      <SalesChannelsThumb keys={channels.map(({ key }) => key)} />
      <CustomText type="caption1" style={styles.names}>
        {(short ? channels.slice(0, 1) : channels).map(({ title }) => title).join(", ")}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 4 },
  names: { flexShrink: 1 },
});
