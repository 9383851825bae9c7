import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { navigate } from "@/core/navigation";
import type { Address } from "@/data/addresses/address";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors, redesignColors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { DoublePressArea } from "../basics/DoublePressArea";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import { cardRowStyles } from "../record/CardRow";
import { openMaps } from "../sheets/openMaps";
import { CheckBox } from "./CheckBox";
import { FieldError } from "./FieldError";

interface LocationFieldProps {
  shippingAddress: Address;
  placeholder?: string;
  /** The title of the screen on which the address is entered. */
  title?: string;
  /** `SEPARATED_ADDRESS` or `INLINE_ADDRESS` */
  addressType?: number;
  /** Gets the address as it was entered, or only whether one is needed. */
  onChange(change: Address | { no_delivery: boolean }): unknown;
  error?: string;
  /** Shows a tick for "No address required". */
  withNoAddressCheckbox?: boolean;
  noDelivery?: boolean;
  disabled?: boolean;
  /** A single press shows the address on a map; only a double one lets the user change it. */
  doublePress?: boolean;
  /** With `doublePress`: the address can't be changed at all. */
  disabledDoublePress?: boolean;
  cardItemStyle?: StyleProp<ViewStyle>;
  secondaryTextStyle?: StyleProp<TextStyle>;
}

/** A field that shows an address in one line. It is entered on a separate screen. */
export function LocationField({
  shippingAddress,
  placeholder = "",
  title,
  addressType,
  onChange,
  error,
  withNoAddressCheckbox = false,
  noDelivery = false,
  disabled = false,
  doublePress = false,
  disabledDoublePress = false,
  cardItemStyle,
  secondaryTextStyle,
}: LocationFieldProps) {
  const address = shippingAddress.address_for_gis ?? "";
  const enter = () => navigate("ChooseLocation", { addressType, title, shippingAddress, acceptFunction: onChange });
  const presses = doublePress
    ? { onPress: () => openMaps(address), onDoublePress: disabledDoublePress ? undefined : enter }
    : { onPress: enter };

  const content = (
    <>
      <View style={styles.texts}>
        <CustomText style={[cardRowStyles.label, secondaryTextStyle]}>{placeholder}</CustomText>
        <CustomText style={styles.address}>{address}</CustomText>
        {shippingAddress.location_valid === false && (
          <CustomText type="caption1" color="danger">
            {strings.errorShippingAddress}
          </CustomText>
        )}
        <FieldError error={error} />
      </View>
      {!disabled && <TarveloIcon name="chevron-right" size={18} color={colors.chevron} />}
    </>
  );

  return (
    <>
      {withNoAddressCheckbox && <NoAddressRow isTicked={noDelivery} onChange={onChange} />}
      <View style={[cardRowStyles.row, cardItemStyle]}>
        {disabled ? (
          <View style={styles.content}>{content}</View>
        ) : (
          <DoublePressArea
            {...presses}
            accessibilityLabel={spokenName(placeholder, address)}
            accessibilityHint={error}
            style={styles.content}
          >
            {content}
          </DoublePressArea>
        )}
      </View>
    </>
  );
}

interface NoAddressRowProps extends Pick<LocationFieldProps, "onChange"> {
  isTicked: boolean;
}

const NoAddressRow = ({ isTicked, onChange }: NoAddressRowProps) => (
  <NativeTouchable
    onPress={() => onChange({ no_delivery: !isTicked })}
    accessibilityRole="checkbox"
    accessibilityLabel={strings.noAddressRequired}
    accessibilityState={{ checked: isTicked }}
    style={[cardRowStyles.row, styles.noAddress]}
  >
    <CustomText color="secondaryText" style={styles.texts}>
      {strings.noAddressRequired}
    </CustomText>
    <CheckBox value={isTicked} />
  </NativeTouchable>
);

const styles = StyleSheet.create({
  content: { flex: 1, minHeight: 60, paddingVertical: 10, flexDirection: "row", alignItems: "center", gap: 12 },
  texts: { flex: 1 },
  address: { fontSize: 16, lineHeight: 22, color: redesignColors.accentColor },
  noAddress: { minHeight: 48 },
});
