/*
 * Lists the stored attention zones and lets the user reorder, open or create them. The order is
 * kept in the presets in the store: a finished drag dispatches the new sequence of ids, and the
 * selector brings the zones back in that order. Pressing a zone and pressing the create button
 * lead to the same form, with and without an id.
 */
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type AttentionZone, PresetNames, reorderPresets, selectPresetAllSelector } from "@/data/analytics/presets";
import { DraggableSectionList } from "@/kit/sharedComponentsIndex";
import { BottomStickyButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { AttentionZoneRow } from "./AttentionZoneRow";

declare module "@/core/navigation" {
  interface Routes {
    AttentionZones: undefined;
  }
}

/** The list of attention zones, to be sorted by dragging. */
export function ProductAnalyticsAttentionZonesScreen({ navigation }: ScreenProps<"AttentionZones">) {
  const dispatch = useAppDispatch();
  const zones = useTypeSelector(selectPresetAllSelector(PresetNames.ProductAnalytics));
  const open = ({ id }: AttentionZone) => navigation.navigate("AttentionZoneForm", { id });

  return (
    <View style={styles.screen}>
      <DraggableSectionList
        sections={[
          {
            key: "zones",
            data: zones,
            // index is taken out so that it does not reach the row; whatever else the list
            // supplies for the item is passed on.
            renderItem: ({ item, index, ...row }) => <AttentionZoneRow data={item} onPress={open} {...row} />,
            // The section arrives whole in its new order, and just the ids are sent. With zones a,
            // b, c and c dropped at the top, ids is [c, a, b].
            onDragEnd: ({ data }) =>
              dispatch(reorderPresets({ presetName: PresetNames.ProductAnalytics, ids: data.map(({ id }) => id) })),
          },
        ]}
        keyExtractor={({ id }) => id}
      />
      <BottomStickyButton
        buttonText={strings.buttons.create}
        onPress={() => navigation.navigate("AttentionZoneForm", {})}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.cardBackground } });
