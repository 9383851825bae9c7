/*
 * Draws a client as one pressable row and leaves out the lines that have no value. The texts are
 * prepared first and then used for both the visible lines and the spoken label, so a change to one
 * of them reaches both.
 */
import { StyleSheet, View } from "react-native";
import type { Client } from "@/data/clients/client";
import { readablePhone } from "@/kit/fields/inputMasks";
import { recordRow } from "@/kit/rows/recordRowStyles";
import { Tag } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { personName } from "@/texts/personName";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface ClientRowProps {
  item: Client;
  /**
   * Gets the whole client, not just the id.
   */
  onPress: (client: Client) => void;
  disabled?: boolean;
  withoutBorder?: boolean;
}

/** A row with a client, in a list or as the chosen client of an order. */
export function ClientRow({ item, onPress, disabled = false, withoutBorder = false }: ClientRowProps) {
  const { phone, email, registered, orders_count = 0, client_tags } = item;
  // Only the first attached tag is shown. The list may also hold tags with `attached` unset, and
  // these are passed over.
  const tag = client_tags?.find(({ attached }) => attached);
  const name = personName(item);
  // An empty or missing phone skips the formatting and stays as it is, so its line is left out
  // below.
  const shownPhone = phone && readablePhone(phone);
  // False without orders, which drops both the line and the spoken part. With 3 orders it is "3"
  // followed by the unit.
  const orders = orders_count > 0 && `${orders_count} ${strings.unit}`;

  // A registered client without a name still gets the line with the check mark.
  return (
    <NativeTouchable
      onPress={() => onPress(item)}
      disabled={disabled}
      accessibilityLabel={spokenName(
        name,
        registered && strings.clientRegistered,
        shownPhone,
        email,
        orders && `${strings.orders}: ${orders}`,
        tag?.text,
      )}
      style={[recordRow.row, withoutBorder && styles.withoutBorder]}
    >
      {tag && <Tag {...tag} />}
      {(!!name || registered) && (
        <View style={styles.name}>
          <CustomText type="body-medium" style={styles.shrinking}>
            {name}
          </CustomText>
          {registered && <TarveloIcon name="check" size={18} color={colors.green} />}
        </View>
      )}
      {!!shownPhone && <Line label={strings.phone} text={shownPhone} />}
      {!!email && <Line label={strings.mail} text={email} />}
      {orders && <Line label={strings.orders} text={orders} />}
    </NativeTouchable>
  );
}

/**
 * The label is nested in the outer text, so label and value flow and wrap as one paragraph.
 */
const Line = ({ label, text }: { label: string; text: string }) => (
  <CustomText type="caption1">
    <CustomText type="caption1" color="secondaryText">{`${label}: `}</CustomText>
    {text}
  </CustomText>
);

const styles = StyleSheet.create({
  withoutBorder: { borderBottomWidth: 0 },
  name: { flexDirection: "row", alignItems: "center", gap: 4 },
  shrinking: { flexShrink: 1, minWidth: 0 },
});
