import { StyleSheet } from "react-native";
import { callPhone } from "@/core/contacts";
import { useTypeSelector } from "@/core/state";
import type { Address } from "@/data/addresses/address";
import { getAddressValues, isElsewhere } from "@/data/addresses/addressForm";
import { INLINE_ADDRESS, SEPARATED_ADDRESS } from "@/data/addresses/addressLayouts";
import { deliveryVariantsSelector, fieldsSelector } from "@/data/dictionarySelectors";
import { ADDRESS_DESTINY } from "@/data/fields";
import { DELIVERY_VARIANT_PICK_UP } from "@/data/orders/deliveryKinds";
import type { Order, OrderChanges } from "@/data/orders/order";
import { phoneInternationalFormat, phoneInternationalMask } from "@/kit/fields/inputMasks";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RfStyledDatePicker, RfStyledInput, RfStyledMaskedInput } from "@/kit/record/rfInputsIndex";
import { useCardInput } from "@/kit/record/useCardInput";
import { LocationField } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { AdditionalFields } from "./AdditionalFields";
import { FormChoiseField } from "./ChoiseField";
import { ClientOrders } from "./ClientOrders";
import { DeliveryTime, type OrderPartProps, outletErrors } from "./OrderFields";
import { OutletPickerField } from "./OutletPickerField";

interface OrderDeliveryProps extends OrderPartProps {
  isShown: boolean;
  /** Saves parts of the order that aren't in the form. */
  savePart: (data: OrderChanges) => Promise<void>;
}

/** Recipient, time, method and address of the delivery. */
export function OrderDelivery({ order, isShown, editMode, mayEdit, choose, savePart }: OrderDeliveryProps) {
  const { shipping_address, delivery_info } = order;
  const fields = useTypeSelector(fieldsSelector).filter(({ destiny }) => destiny === ADDRESS_DESTINY);
  const isInline = fields.some(({ system_name, active }) => system_name === "address" && active);
  const deliveryVariants = useTypeSelector(deliveryVariantsSelector);
  const isPickUp = deliveryVariants.some(
    ({ id, type }) => id === order.delivery_variant_id && type === DELIVERY_VARIANT_PICK_UP,
  );
  const point = useCardInput<Order["delivery_info"]>({ name: "delivery_info" }).value;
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
        rightComponent={!editMode && <ClientOrders order={order} isShown={isShown} />}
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
      <WithDictionaries names={["deliveryVariants"]}>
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
      </WithDictionaries>
      {isPickUp && (
        <OutletPickerField
          // Mounted anew once the order is loaded: the card would scroll to an error that appears in a mounted field.
          key={String(mayEdit)}
          order={order}
          currentDeliveryInfo={point}
          doublePress={!editMode}
          disabledDoublePress={!mayEdit}
          outletPicked={(info) => choose({ delivery_info: info })}
          error={mayEdit ? outletErrors(order) : undefined}
        />
      )}
      {!!interval && (
        <RfStyledInput name="delivery_interval" label={strings.texts.deliveryTimeSelectedWay} value={interval} />
      )}
      <LocationField
        placeholder={strings.shipping_address}
        title={strings.chooseAdress}
        addressType={isInline ? INLINE_ADDRESS : SEPARATED_ADDRESS}
        // Lists have only the town.
        shippingAddress={{ address_for_gis: shipping_address?.full_locality_name, ...shipping_address }}
        doublePress={!editMode}
        disabledDoublePress={!mayEdit}
        onChange={(address) => savePart(changeAddress(order, address as Address))}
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

/** A change of the town removes the chosen pick-up point. */
function changeAddress({ shipping_address, delivery_info }: Order, chosen: Address): OrderChanges {
  // Without name and phone, which may have been changed since the address screen was opened.
  const address = getAddressValues(chosen, []);
  const isPointGone = !!delivery_info && isElsewhere(shipping_address ?? {}, address);
  return {
    shipping_address_attributes: address,
    ...(isPointGone && { delivery_info_attributes: JSON.stringify({ delivery_variant_id: null }) }),
  };
}

const hasHours = (order: Order) =>
  !!(order.delivery_from_hour || order.delivery_from_minutes || order.delivery_to_hour || order.delivery_to_minutes);

const styles = StyleSheet.create({
  phone: { color: redesignColors.accentColor },
});
