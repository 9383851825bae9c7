import { type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { paymentGatewaysSelector } from "@/data/dictionarySelectors";
import { TYPE_PERCENT } from "@/data/orders/discountTypes";
import type { Discount, Order, OrderLine } from "@/data/orders/order";
import { useRoomBeside } from "@/kit/basics/useRoomBeside";
import { FieldError } from "@/kit/fields/FieldError";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { useFormMessage } from "@/kit/record/useFormMessage";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { CustomText, NativeTouchable, TarveloIcon, TextButton } from "@/kit/uiKitIndex";
import { PriceEditor } from "@/screens/catalogue/PriceEditor";
import { getSymbol } from "@/texts/currency";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { ChoiseField } from "../card/ChoiseField";
import { CouponEditor } from "./CouponEditor";
import { DiscountEditor } from "./DiscountEditor";

export interface OrderSumsProps {
  order: Partial<Order>;
  /** The server is still calculating the sums for the latest choices. */
  isPending?: boolean;
  disablePriceEdit?: boolean;
  disableInfoEdit?: boolean;
  onPaymentChange: (id: number) => void;
  /** The next three save what was entered in a sheet. It stays open until a returned promise is fulfilled. */
  onShippingCostChange: (price: number | null) => unknown;
  onDiscountChange: Parameters<typeof DiscountEditor>[0]["onChange"];
  onCouponAdd?: Parameters<typeof CouponEditor>[0]["onChange"];
  /** Called when the sheet for discounts opens, and when it closes. */
  onDiscountSheet?: () => void;
  /** Only for a new order: removes all manual discounts, which turns the automatic ones on again. */
  onDiscountRemove?: () => void;
  /** The new order has manual discounts. */
  enabledHandleDiscounts?: boolean;
  /** Only for a new order: opens the choice of the delivery method. */
  goToDeliveryPick?: () => void;
}

/** The totals of an order: goods, discounts, delivery and payment. */
export function OrderSums({
  order,
  isPending = false,
  disablePriceEdit = false,
  disableInfoEdit = false,
  onPaymentChange,
  onShippingCostChange,
  onDiscountChange,
  onCouponAdd,
  onDiscountSheet,
  onDiscountRemove,
  enabledHandleDiscounts = false,
  goToDeliveryPick,
}: OrderSumsProps) {
  const { order_lines = [], discounts = [], delivery_info, margin_amount, payment_title } = order;
  const price = useRef<SheetHandle<object>>(null);
  const discount = useRef<SheetHandle<Discount | null>>(null);
  const coupon = useRef<SheetHandle<undefined>>(null);
  const payments = useTypeSelector(paymentGatewaysSelector);
  const deliveryError = useFormMessage("delivery_variant_id");
  const paymentError = useFormMessage("payment_gateway_id");
  const symbol = getSymbol(order.currency_code);
  const mayDiscount = !disablePriceEdit && !disableInfoEdit;

  const sumOf = (read: (line: OrderLine) => number) =>
    order_lines.reduce((sum, line) => sum + read(line) * Number(line.quantity), 0);
  const goods = sumOf(({ sale_price }) => Number(sale_price));
  const weight = sumOf((line) => Number(line.weight));

  return (
    <View style={isPending && styles.pending} aria-busy={isPending}>
      <PriceEditor ref={price} onChange={({ sale_price }) => onShippingCostChange(sale_price)} />
      <DiscountEditor
        ref={discount}
        onChange={onDiscountChange}
        warning={!!onDiscountRemove}
        toggleSwipeableLayout={onDiscountSheet}
      />
      {onCouponAdd && <CouponEditor ref={coupon} onChange={onCouponAdd} />}

      <Sum label={strings.totalBeforeCredit} value={`${goods.toFixed(2)} ${symbol}`} />
      {discounts.map((one, place) => (
        <Sum
          key={one.id ?? place}
          label={strings.discount}
          detail={one.description}
          value={`${Number(one.amount) ? "-" : ""}${one.amount} ${symbol}${one.type_id === TYPE_PERCENT ? ` (${one.percent}%)` : ""}`}
          onPress={mayDiscount && !onDiscountRemove ? () => discount.current?.show(one) : undefined}
        />
      ))}
      {mayDiscount && (
        <View style={styles.buttons}>
          {onDiscountRemove && enabledHandleDiscounts && (
            <TextButton title={strings.removeHandleDiscounts} onPress={onDiscountRemove} />
          )}
          <TextButton title={strings.addDiscount} onPress={() => discount.current?.show(null)} />
          {onCouponAdd && <TextButton title={strings.addCoupon} onPress={() => coupon.current?.show()} />}
        </View>
      )}
      {goToDeliveryPick && (
        <Sum label={strings.deliveryFilter} error={deliveryError}>
          <TextButton
            title={strings.buttons.select}
            spokenText={spokenName(strings.buttons.select, strings.deliveryFilter)}
            onPress={goToDeliveryPick}
          />
        </Sum>
      )}
      <Sum
        label={strings.delivery}
        detail={delivery_info?.title || order.delivery_description || order.delivery_title}
        value={`${order.delivery_price ?? 0} ${symbol}`}
        onPress={
          disableInfoEdit
            ? undefined
            : // Until the order is calculated, its price may be that of another delivery method.
              () => price.current?.show({ sale_price: isPending ? null : order.delivery_price })
        }
      />
      <WithDictionaries names={["paymentGateways"]}>
        <ChoiseField
          placeholder={strings.payment_type}
          title={strings.choosePayment}
          variants={payments}
          currentItemId={order.payment_gateway_id}
          emptyPlaceholder={payment_title}
          error={paymentError}
          disabled={disableInfoEdit}
          onChoiseMade={(id) => onPaymentChange(Number(id))}
        />
      </WithDictionaries>
      {!!margin_amount && margin_amount !== "0.0" && (
        <Sum label={strings.paymentMargin} value={`${margin_amount} ${symbol}`} />
      )}
      {!!weight && <Sum label={`${strings.weight}:`} value={weight.toFixed(2)} />}
      <Sum label={`${strings.total}:`} detail={payment_title} value={`${order.total_price || 0} ${symbol}`} isMain />
    </View>
  );
}

interface SumProps {
  label: string;
  detail?: string | null;
  value?: string;
  error?: string;
  onPress?: () => void;
  isMain?: boolean;
  /** Shown in place of the value. */
  children?: ReactNode;
}

function Sum({ label, detail, value, error, onPress, isMain = false, children }: SumProps) {
  const isStacked = !useRoomBeside();
  const row = [styles.row, isStacked && styles.stacked];
  const content = (
    <>
      <View style={[styles.texts, isStacked && styles.whole]}>
        <CustomText type={isMain ? "h4" : "body"}>{label}</CustomText>
        {!!detail && (
          <CustomText type="caption1" color="secondaryText">
            {detail}
          </CustomText>
        )}
        {!!error && <FieldError error={error} />}
      </View>
      {children ?? <CustomText type={isMain ? "h4" : "body-medium"}>{value}</CustomText>}
      {onPress && <TarveloIcon name="chevron-right" size={18} color={colors.chevron} />}
    </>
  );
  if (!onPress) return <View style={row}>{content}</View>;
  return (
    <NativeTouchable onPress={onPress} accessibilityLabel={spokenName(label, detail, value)} style={row}>
      {content}
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  pending: { opacity: 0.5 },
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  stacked: { flexWrap: "wrap", justifyContent: "flex-end", rowGap: 4 },
  texts: { flex: 1, gap: 4 },
  whole: { flexBasis: "100%" },
  buttons: {
    minHeight: 48,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
});
