import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { customStatusesSelector } from "@/data/dictionarySelectors";
import type { Order, OrderChanges } from "@/data/orders/order";
import { financialColors, financialStatuses, statuses, statusesColors } from "@/data/orders/orderStatuses";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { ActionSheet, CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { inkOn } from "@/theme/contrast";
import { colors } from "@/theme/palettes";

interface OrderStatusesProps {
  /** The permalink of the order's status. */
  status?: string | null;
  payment?: Order["financial_status"] | null;
  onChange: (change: Pick<OrderChanges, "custom_status_permalink"> | Pick<Order, "financial_status">) => void;
  disabled?: boolean;
}

/** Two buttons with the order's status and its payment status. A press opens the other options. */
export function OrderStatuses({ status, payment, onChange, disabled = false }: OrderStatusesProps) {
  const own = useTypeSelector(customStatusesSelector);
  const permalink = status ?? "";
  const shown = own.find((one) => one.permalink === permalink);
  const choices = own.length > 0 ? own.map((one) => [one.permalink, one.title]) : Object.entries(statuses);

  const chooseStatus = () =>
    ActionSheet.show({
      name: strings.fulfillmentStatus,
      options: choices.map(([, title = ""]) => title),
      chosen: choices.findIndex(([key]) => key === permalink),
      callback: (index) => {
        trackEvent("order_status_change_click");
        onChange({ custom_status_permalink: choices[index]?.[0] });
      },
    });
  const choosePayment = () =>
    ActionSheet.show({
      name: strings.financialStatus,
      options: PAYMENTS.map((one) => financialStatuses[one]),
      chosen: payment ? PAYMENTS.indexOf(payment) : -1,
      callback: (index) => onChange({ financial_status: PAYMENTS[index] ?? "pending" }),
    });

  return (
    <WithDictionaries names={["customStatuses"]}>
      <View style={styles.row}>
        <StatusButton
          name={strings.fulfillmentStatus}
          title={shown?.title ?? statuses[permalink] ?? (permalink && (own.length > 0 ? strings.removedVariant : "-"))}
          color={shown?.color ?? statusesColors[permalink]}
          onPress={disabled ? undefined : chooseStatus}
        />
        <StatusButton
          name={strings.financialStatus}
          title={payment ? financialStatuses[payment] : undefined}
          color={payment ? financialColors[payment] : undefined}
          onPress={disabled ? undefined : choosePayment}
        />
      </View>
    </WithDictionaries>
  );
}

const PAYMENTS = ["paid", "pending"] as const;

function StatusButton({
  name,
  title = "",
  color = colors.gray_2,
  onPress,
}: {
  name: string;
  title?: string;
  color?: string;
  onPress?: () => void;
}) {
  const { width } = useWindowDimensions();
  const ink = inkOn(color);
  return (
    <NativeTouchable
      onPress={onPress}
      disabled={!onPress}
      accessibilityLabel={spokenName(name, title)}
      style={[styles.button, { backgroundColor: color }]}
    >
      <CustomText type="caption1" style={{ color: ink, maxWidth: width * 0.35 }}>
        {title}
      </CustomText>
      {onPress && <TarveloIcon name="menu-down" size={20} color={ink} />}
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  button: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
  },
});
