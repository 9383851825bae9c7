import { StyleSheet, View } from "react-native";
import type { AttentionZone } from "@/data/analytics/presets";
import type { DraggableRow } from "@/kit/lists/DraggableSectionList";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";
import { ProductAnalyticsTags } from "./ProductAnalyticsTags";

interface AttentionZoneRowProps extends Partial<Omit<DraggableRow<AttentionZone>, "item" | "index">> {
  data: AttentionZone;
  /** The number of products in the zone. */
  count?: number;
  /** The count belongs to an earlier filter and is shown in grey. */
  isCountOld?: boolean;
  onPress: (zone: AttentionZone) => void;
}

/** An attention zone: its classes, its title and, in the list that can be sorted, a handle to drag it by. */
export const AttentionZoneRow = ({
  data,
  count,
  isCountOld,
  onPress,
  drag,
  isActive,
  movable,
}: AttentionZoneRowProps) => (
  <NativeTouchable onPress={() => onPress(data)} style={[styles.row, isActive && styles.dragged]} {...movable}>
    {drag && (
      <NativeTouchable
        onLongPress={drag}
        accessible={false}
        accessibilityRole="none"
        tabIndex={-1}
        hitSlop={{ top: 16, bottom: 16, left: 16, right: 8 }}
      >
        <TarveloIcon name="drag-vertical" size={24} color={colors.secondaryText} />
      </NativeTouchable>
    )}
    <View style={styles.zone}>
      <ProductAnalyticsTags abcd={data.abcd} abc={data.abc} xyz={data.xyz} />
      <CustomText type="caption1" color="secondaryText">
        {data.title}
      </CustomText>
    </View>
    {count !== undefined && (
      <CustomText type="body-medium" color={isCountOld ? "gray_3" : "text"}>
        {String(count)}
      </CustomText>
    )}
    <TarveloIcon name="chevron-right" size={18} color={colors.secondaryText} />
  </NativeTouchable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  dragged: { opacity: 0.4 },
  zone: { flex: 1, gap: 4 },
});
