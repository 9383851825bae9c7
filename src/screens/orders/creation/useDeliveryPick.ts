import { navigate } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Address } from "@/data/addresses/address";
import type { DeliveryInfo } from "@/data/orders/order";
import { type DeliveryOffer, getDeliveryMethods, getExternalPrice } from "@/data/orders/orderDelivery";
import { changeAddress, changeDelivery, toDeliveryQuestion, withDelivery } from "./orderDraft";
import type { useOrderDraft } from "./useOrderDraft";

/** Opens the screens on which a new order's delivery method and pick-up point are chosen. */
export function useDeliveryPick(draft: ReturnType<typeof useOrderDraft>) {
  const dispatch = useAppDispatch();
  const accountId = useTypeSelector(({ loginData }) => loginData.currentAccountId);

  const savePoint = (info: DeliveryInfo) => draft.choose(() => ({ delivery_info_attributes: JSON.stringify(info) }));

  /** Waits for the calculation with the latest address and delivery method, on which the points depend. */
  const goToOutletPick = () =>
    navigate("OutletPicker", { order: async () => (await draft.settle()).order ?? {}, chooseCallback: savePoint });

  const askPrice = async (url: string) => {
    const { order_lines = [], shipping_address, items_price = 0 } = (await draft.settle()).order ?? {};
    const total_weight = order_lines.reduce((sum, { weight, quantity }) => sum + Number(weight) * quantity, 0);
    const order = { order_lines, shipping_address, items_price, total_weight, account_id: accountId };
    return dispatch(getExternalPrice({ url, data: { order } }));
  };

  const open = () =>
    navigate("DeliveryPick", {
      order: withDelivery(draft),
      onDeliveryChange: (offer: DeliveryOffer) => draft.choose((now) => changeDelivery(now, offer)),
      onLocationChange: (address: Address) => draft.choose((now) => changeAddress(now, address)),
      getDeliveryMethods: (place: Address) => dispatch(getDeliveryMethods(toDeliveryQuestion(draft.latest(), place))),
      getExternalPrice: askPrice,
      goToOutletPick,
    });

  return { open, savePoint };
}
