import { useTypeSelector } from "@/core/state";
import type { Address } from "@/data/addresses/address";
import { getAddressValues } from "@/data/addresses/addressForm";
import { INLINE_ADDRESS, SEPARATED_ADDRESS } from "@/data/addresses/addressLayouts";
import { deliveryVariantsSelector, fieldsSelector } from "@/data/dictionarySelectors";
import { ADDRESS_DESTINY } from "@/data/fields";
import { DELIVERY_VARIANT_PICK_UP } from "@/data/orders/deliveryKinds";
import type { DeliveryInfo } from "@/data/orders/order";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RfStyledDatePicker, RfStyledInput } from "@/kit/record/rfInputsIndex";
import { useFormMessage } from "@/kit/record/useFormMessage";
import { LocationField } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { AdditionalFields } from "../card/AdditionalFields";
import { DeliveryTime, type OrderPartProps, outletErrors } from "../card/OrderFields";
import { OutletPickerField } from "../card/OutletPickerField";
import { changeAddress } from "./orderDraft";
import type { useOrderDraft } from "./useOrderDraft";

interface NewOrderAddressProps extends OrderPartProps {
  draft: ReturnType<typeof useOrderDraft>;
  onAddress: () => void;
  savePoint: (info: DeliveryInfo) => void;
}

/** The address, pick-up point and time of a new order's delivery. */
export function NewOrderAddress({ order, draft, onAddress, savePoint, ...part }: NewOrderAddressProps) {
  const fields = useTypeSelector(fieldsSelector).filter(({ destiny, active }) => destiny === ADDRESS_DESTINY && active);
  const isInline = fields.some(({ system_name }) => system_name === "address");
  const isPickUp = useTypeSelector(deliveryVariantsSelector).some(
    ({ id, type }) => id === order.delivery_variant_id && type === DELIVERY_VARIANT_PICK_UP,
  );
  const countryError = useFormMessage("country");
  const addressError = useFormMessage("address");
  const interval = order.delivery_info?.delivery_interval?.description;
  const { no_delivery } = { ...order.shipping_address, ...draft.choices.shipping_address_attributes };

  const change = (address: Address | { no_delivery: boolean }) => {
    onAddress();
    if (!("country" in address)) return draft.choose((now) => changeAddress(now, address));
    // Without name and phone, which come from the client. The address form stays open until the server has accepted it.
    return draft.tryChoice((now) => changeAddress(now, getAddressValues(address, [])));
  };

  return (
    <FieldsCard>
      <LocationField
        placeholder={`${strings.shipping_address} *`}
        title={strings.chooseAdress}
        addressType={isInline ? INLINE_ADDRESS : SEPARATED_ADDRESS}
        shippingAddress={order.shipping_address ?? {}}
        error={countryError || addressError}
        withNoAddressCheckbox
        noDelivery={no_delivery}
        onChange={change}
      />
      {isPickUp && (
        <OutletPickerField
          order={order}
          currentDeliveryInfo={order.delivery_info}
          outletPicked={savePoint}
          error={outletErrors(order)}
        />
      )}
      {!!interval && (
        <RfStyledInput name="delivery_interval" label={strings.texts.deliveryTimeSelectedWay} value={interval} />
      )}
      <RfStyledDatePicker name="delivery_date" label={strings.deliveryDate} editMode />
      <DeliveryTime {...part} />
      <AdditionalFields fields={fields} stored={order.shipping_address?.fields_values} editable />
    </FieldsCard>
  );
}
