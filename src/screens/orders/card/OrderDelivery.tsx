import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { callPhone } from "@/core/contacts";
import { useTypeSelector } from "@/core/state";
import { getAddressValues } from "@/data/addresses/addressForm";
import { INLINE_ADDRESS, SEPARATED_ADDRESS } from "@/data/addresses/addressLayouts";
import { deliveryVariantsSelector, fieldsSelector } from "@/data/dictionarySelectors";
import { ADDRESS_DESTINY } from "@/data/fields";
import { DELIVERY_VARIANT_PICK_UP } from "@/data/orders/deliveryKinds";
import type { Order, OrderChanges } from "@/data/orders/order";
import { phoneInternationalFormat, phoneInternationalMask } from "@/kit/fields/inputMasks";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { cardStyles } from "@/kit/record/InlineCard";
import { RfStyledDatePicker, RfStyledInput, RfStyledMaskedInput } from "@/kit/record/rfInputsIndex";
import { useCardInput } from "@/kit/record/useCardInput";
import { LocationField } from "@/kit/sharedComponentsIndex";
import { CustomText, SingleTimePicker } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { AdditionalFields } from "./AdditionalFields";
import { FormChoiseField } from "./ChoiseField";
import { ClientOrders } from "./ClientOrders";
import { OutletPickerField } from "./OutletPickerField";
import type { OrderValues } from "./orderForm";

export interface OrderPartProps {
  order: Order;
  editMode: boolean;
  /** The user may change what the order says. */
  mayEdit: boolean;
  /** Saves choices of the form at once. */
  choose: (choice: Partial<OrderValues>) => void;
}

interface OrderDeliveryProps extends OrderPartProps {
  /** Saves what isn't in the form. */
  savePart: (data: OrderChanges) => Promise<void>;
}

/** Who gets the order, and when, how and where. */
export function OrderDelivery({ order, editMode, mayEdit, choose, savePart }: OrderDeliveryProps) {
  const { shipping_address, delivery_info } = order;
  const fields = useTypeSelector(fieldsSelector).filter(({ destiny }) => destiny === ADDRESS_DESTINY);
  const isInline = fields.some(({ system_name, active }) => system_name === "address" && active);
  const deliveryVariants = useTypeSelector(deliveryVariantsSelector);
  const isPickUp = deliveryVariants.some(
    ({ id, type }) => id === order.delivery_variant_id && type === DELIVERY_VARIANT_PICK_UP,
  );
  const interval = delivery_info?.delivery_interval?.description;
  const text = { editMode, fastEditable: mayEdit };

  return (
    <FieldsCard>
      <RfStyledInput name="shipping_address.name" label={strings.name} required {...text} />
      {(editMode || !!shipping_address?.middlename) && (
        <RfStyledInput name="shipping_address.middlename" label={strings.middleName} {...text} />
      )}
      {(editMode || !!shipping_address?.surname) && (
        <RfStyledInput name="shipping_address.surname" label={strings.surname} {...text} />
      )}
      <RfStyledMaskedInput
        name="shipping_address.phone"
        label={strings.phone}
        required
        {...text}
        keyboardType="phone-pad"
        createMask={phoneInternationalMask}
        formatValue={phoneInternationalFormat}
        textStyle={styles.phone}
        touchable={!!shipping_address?.phone}
        onCardPress={() => callPhone(shipping_address?.phone ?? "")}
        rightComponent={!editMode && <ClientOrders order={order} />}
      />
      {(editMode || !!order.comment) && <RfStyledInput name="comment" label={strings.comment} multiline {...text} />}
      {(editMode || !!order.delivery_date) && (
        <RfStyledDatePicker
          name="delivery_date"
          label={strings.deliveryDate}
          {...text}
          onChange={(delivery_date) => choose({ delivery_date })}
        />
      )}
      {(editMode || hasHours(order)) && <DeliveryTime editMode={editMode} mayEdit={mayEdit} choose={choose} />}
      <FormChoiseField
        name="delivery_variant_id"
        placeholder={strings.shipping_type}
        title={strings.chooseDelivery}
        variants={deliveryVariants}
        emptyPlaceholder={order.delivery_title}
        disabled={!mayEdit}
        doublePress={!editMode}
        onChange={(id) => choose({ delivery_variant_id: id as number })}
      />
      {isPickUp && (
        <OutletPickerField
          order={order}
          currentDeliveryInfo={delivery_info}
          doublePress={!editMode}
          disabledDoublePress={!mayEdit}
          outletPicked={(info) => savePart({ delivery_info_attributes: JSON.stringify(info) }).catch(() => undefined)}
          error={outletErrors(order)}
        />
      )}
      {!!interval && (
        <RfStyledInput name="delivery_interval" label={strings.texts.deliveryTimeSelectedWay} value={interval} />
      )}
      <LocationField
        placeholder={strings.shipping_address}
        title={strings.chooseAdress}
        addressType={isInline ? INLINE_ADDRESS : SEPARATED_ADDRESS}
        shippingAddress={shipping_address ?? {}}
        doublePress={!editMode}
        disabledDoublePress={!mayEdit}
        // Only the address: name and phone may have been changed since the screen opened.
        onChange={(address) => savePart({ shipping_address_attributes: getAddressValues(address as object, []) })}
      />
      <AdditionalFields
        fields={fields.filter(({ active }) => active)}
        stored={shipping_address?.fields_values}
        editable={editMode}
        accessEdit={mayEdit}
        onChoice={choose}
      />
      {(editMode || !!order.manager_comment) && (
        <RfStyledInput name="manager_comment" label={strings.managerComment} multiline {...text} />
      )}
    </FieldsCard>
  );
}

/** Between which times the customer wants the order. */
export function DeliveryTime({ editMode, mayEdit, choose }: Omit<OrderPartProps, "order">) {
  const fromHour = useCardInput<number>({ name: "delivery_from_hour" }).value;
  const fromMinutes = useCardInput<number>({ name: "delivery_from_minutes" }).value;
  const toHour = useCardInput<number>({ name: "delivery_to_hour" }).value;
  const toMinutes = useCardInput<number>({ name: "delivery_to_minutes" }).value;
  const common = { disabled: !mayEdit, doublePressAvailable: !editMode };

  return (
    <View style={[cardStyles.card, styles.time]}>
      <CustomText style={cardStyles.label}>{strings.deliveryTime}</CustomText>
      <View style={styles.times}>
        <SingleTimePicker
          {...common}
          label={strings.fromLabel}
          value={timeOf(fromHour, fromMinutes)}
          onChange={(time) =>
            choose({ delivery_from_hour: dayjs(time).hour(), delivery_from_minutes: dayjs(time).minute() })
          }
        />
        <SingleTimePicker
          {...common}
          label={strings.toLabel}
          value={timeOf(toHour, toMinutes)}
          onChange={(time) =>
            choose({ delivery_to_hour: dayjs(time).hour(), delivery_to_minutes: dayjs(time).minute() })
          }
        />
      </View>
    </View>
  );
}

type Part = number | null | undefined;

const timeOf = (hour: Part, minutes: Part) =>
  typeof hour === "number" || typeof minutes === "number"
    ? dayjs()
        .startOf("day")
        .hour(hour ?? 0)
        .minute(minutes ?? 0)
        .toISOString()
    : null;

const hasHours = (order: Order) =>
  !!(order.delivery_from_hour || order.delivery_from_minutes || order.delivery_to_hour || order.delivery_to_minutes);

/** What is missing for a pick-up point to be chosen. */
export const outletErrors = ({ shipping_address, order_lines }: Partial<Order>) =>
  [
    !shipping_address?.location?.kladr_code && strings.errors.needAdressForPickpoint,
    !order_lines?.length && strings.errors.needOrderlineForPickpoint,
  ]
    .filter(Boolean)
    .join("\n");

const styles = StyleSheet.create({
  phone: { color: redesignColors.accentColor },
  time: { flexDirection: "column", alignItems: "stretch", gap: 4, paddingTop: 10 },
  times: { flexDirection: "row", justifyContent: "space-between" },
});
