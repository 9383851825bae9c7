import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import type { DeliveryInfo, UnsavedOrder } from "@/data/orders/order";
import { Collapsible } from "@/kit/basics/Collapsible";
import { HtmlText } from "@/kit/html/HtmlText";
import { CardRow, cardRowStyles, valueStyle } from "@/kit/record/CardRow";
import { CustomText, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface OutletPickerFieldProps {
  order: UnsavedOrder;
  currentDeliveryInfo?: DeliveryInfo | null;
  disabled?: boolean;
  /** A single press shows the description, a double press opens the list of points. */
  doublePress?: boolean;
  /** A double press does nothing, either. */
  disabledDoublePress?: boolean;
  /** Gets the chosen point. */
  outletPicked: (info: DeliveryInfo) => void;
  error?: string;
}

/** The pick-up point of an order. */
export function OutletPickerField({
  order,
  currentDeliveryInfo,
  disabled = false,
  doublePress = false,
  disabledDoublePress = false,
  outletPicked,
  error,
}: OutletPickerFieldProps) {
  const [isUnfolded, setUnfolded] = useState(false);
  const { title, address, description } = pointOf(currentDeliveryInfo);
  const choose = () => navigate("OutletPicker", { order, chooseCallback: outletPicked });

  return (
    <CardRow
      label={strings.pickupPoint}
      input={{ error, isOpen: false, isEditable: !disabled && !doublePress, open: choose }}
      onPress={choose}
      fastEditable={!disabled && !disabledDoublePress}
      touchable={!disabled}
      onCardPress={() => setUnfolded(!isUnfolded)}
      spoken={[title, address, isUnfolded && description].filter(Boolean).join(", ")}
    >
      <View style={cardRowStyles.choice}>
        <View style={styles.texts}>
          <Line name={strings.titleLabel} text={title} />
          <Line name={strings.address} text={address} />
        </View>
        {!disabled && <TarveloIcon name="chevron-right" size={18} color={colors.chevron} />}
      </View>
      <Collapsible isOpen={isUnfolded}>
        <CustomText color="secondaryText">{`${strings.descriptionLabel}: `}</CustomText>
        <HtmlText html={description} />
      </Collapsible>
    </CardRow>
  );
}

const Line = ({ name, text }: { name: string; text: string }) => (
  <CustomText style={valueStyle}>
    <CustomText color="secondaryText">{`${name}: `}</CustomText>
    {text}
  </CustomText>
);

function pointOf(info?: DeliveryInfo | null) {
  const outlet = info?.outlet?.external_id ? info.outlet : undefined;
  const interval = info?.delivery_interval?.description ?? "";
  return {
    title: outlet ? (outlet.title ?? "") : info?.title ? `${info.title} ${interval}`.trim() : strings.notSelected,
    address: outlet?.address ?? strings.notSelected,
    description: (outlet ? outlet.description : info?.description) || strings.noDescription,
  };
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
});
