import { StyleSheet, View } from "react-native";
import { DELIVERY_VARIANT_PICK_UP } from "@/data/orders/deliveryKinds";
import type { DeliveryOffer } from "@/data/orders/orderDelivery";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";

interface DeliveryMethodsListProps {
  methods: readonly DeliveryOffer[];
  /** The index of the chosen method. */
  selected: number;
  currency: string;
  onPress: (index: number) => void;
}

/** The delivery methods with their prices. Pick-up has none here, since it depends on the chosen point. */
export const DeliveryMethodsList = ({ methods, selected, currency, onPress }: DeliveryMethodsListProps) =>
  methods.map(({ title, type, price, delivery_info }, index) => {
    const shownTitle = delivery_info?.title || title;
    const shownPrice = Number(delivery_info?.price) ? delivery_info?.price : price;
    return (
      <NativeTouchable
        // biome-ignore lint/suspicious/noArrayIndexKey: two options may read alike
        key={index}
        onPress={() => onPress(index)}
        accessibilityRole="radio"
        accessibilityState={{ checked: index === selected }}
        style={styles.row}
      >
        <CustomText numberOfLines={2} style={styles.title}>
          {shownTitle}
          {type !== DELIVERY_VARIANT_PICK_UP && (
            <CustomText color="secondaryText">{` - ${Number(shownPrice)} ${currency}`}</CustomText>
          )}
        </CustomText>
        <View style={styles.mark}>
          {index === selected && <TarveloIcon name="check" size={22} color={colors.primary} />}
        </View>
      </NativeTouchable>
    );
  });

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  title: { flex: 1 },
  mark: { width: 22 },
});
