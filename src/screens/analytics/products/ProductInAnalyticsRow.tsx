/*
 * Draws one product of the list: picture, title and sales channels on top, its figures below. The
 * whole row is one press target, and the figures are left to ProductInAnalyticsRowFields.
 */
import { StyleSheet, View } from "react-native";
import type { ProductInAnalytics } from "@/data/analytics/productAnalytics";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";
import { ChannelsLine } from "../ChannelsLine";
import { ProductInAnalyticsRowFields } from "./ProductInAnalyticsRowFields";

interface Props {
  item: ProductInAnalytics;
  /**
   * Receives the whole product, because the list needs both its product_id and its title to open
   * the product screen.
   */
  onPress: (item: ProductInAnalytics) => void;
}

/** A product's sales channels and figures. */
export const ProductInAnalyticsRow = ({ item, onPress }: Props) => (
  <NativeTouchable onPress={() => onPress(item)} style={styles.row}>
    <View style={styles.header}>
      <ProductPicture source={item.image} />
      <View style={styles.title}>
        <CustomText type="body-medium">{item.title}</CustomText>
        <ChannelsLine ids={item.sales_channel_ids} />
      </View>
    </View>
    <ProductInAnalyticsRowFields data={item} />
  </NativeTouchable>
);

/**
 * In the header, flex: 1 gives the title the width that the picture leaves, so a long name wraps
 * inside the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  row: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  header: { flexDirection: "row", gap: 12 },
  title: { flex: 1, gap: 4 },
});
