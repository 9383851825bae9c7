import { CommonActions, useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ReturnParams, ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useNoSwipeBack } from "@/core/navigation/useNoSwipeBack";
import { whenInSight } from "@/core/navigation/whenInSight";
import { formatOrderErrors, type OrderErrors } from "@/core/requests/formErrors";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { fieldsSelector } from "@/data/dictionarySelectors";
import type { Order, UnsavedOrder } from "@/data/orders/order";
import { createOrder, getNewestOrders } from "@/data/orders/orders";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { LoaderOverlay } from "@/kit/overlays/LoaderOverlay";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RecordForm } from "@/kit/record/RecordForm";
import { RfStyledInput } from "@/kit/record/rfInputsIndex";
import { useNewRecordForm } from "@/kit/record/useNewRecordForm";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { OwnFields, Responsible, Statuses } from "../card/OrderFields";
import { getOrderValues, type OrderValues } from "../card/orderForm";
import { OrderLines } from "../lines/OrderLines";
import { NewOrderAddress } from "./NewOrderAddress";
import { NewOrderClient } from "./NewOrderClient";
import { addDiscount, changeLines, toNewOrder, withIds } from "./orderDraft";
import { useDeliveryPick } from "./useDeliveryPick";
import { useOrderDraft } from "./useOrderDraft";

declare module "@/core/navigation" {
  interface Routes {
    CreateOrder: AcceptParams & {
      /** The order to copy. */
      order?: UnsavedOrder;
    };
  }
}

/** The form of a new order. After each choice the server calculates the order's prices and totals. */
export function CreateOrderScreen({ navigation, route }: ScreenProps<"CreateOrder">) {
  useNoSwipeBack();
  const dispatch = useAppDispatch();
  const stack = useNavigation();
  const fields = useTypeSelector(fieldsSelector);
  const [repeated] = useState(route.params?.order);
  const draft = useOrderDraft(repeated);
  const pickDelivery = useDeliveryPick(draft);
  const [clientErrors, setClientErrors] = useState<OrderErrors["clientErrors"]>();
  const [isSettling, setSettling] = useState(false);
  const { client, payment_gateway_id, custom_status_permalink } = draft.choices;
  const isPending = draft.isPending || !!draft.failure;
  const order = {
    ...draft.order,
    order_lines: withIds(draft.order?.order_lines, draft.deleted),
    ...(client && { client }),
    // These choices are shown before the server has calculated the order with them.
    ...(isPending && payment_gateway_id && { payment_gateway_id }),
    ...(isPending && custom_status_permalink && { custom_status: { permalink: custom_status_permalink } }),
  } as Order;

  /** Replaces this screen, and the card of the copied order below it, by the new order's card. Back leads where it did. */
  const openCard = ({ id, number, created_at }: Order) => {
    const state = stack.getState();
    const first = repeated ? -2 : -1;
    const before = state?.routes.slice(0, first) ?? [];
    const { onReturn }: ReturnParams = state?.routes.at(first)?.params ?? {};
    const card = { name: "Order", params: { id, number, date: created_at, onReturn } } as (typeof before)[number];
    stack.dispatch(CommonActions.reset({ ...state, index: before.length, routes: [...before, card] } as typeof state));
  };

  const form = useNewRecordForm<OrderValues, Order>(getOrderValues(order, fields), {
    to: "orders",
    create: (values) => dispatch(createOrder({ data: toNewOrder(draft.latest(), values, fields) })),
    newest: (_, count) => dispatch(getNewestOrders({ per_page: count })),
    // Not the comment: lists leave it out.
    isSame: (item) => {
      const { order: built, choices } = draft.latest();
      return (
        // The copied order may itself be one whose answer was lost: its copy must still be created.
        item.number !== repeated?.number &&
        Number(item.total_price) === Number(built?.total_price) &&
        item.client?.id === (choices.client ?? built?.client)?.id
      );
    },
    hasChoices: draft.hasChoices,
    onSaved: (created) => {
      draft.end();
      Toast.showNormal(strings.orderCreated(created.number));
      trackEvent("order_create_new");
      whenInSight(navigation, () => openCard(created));
    },
    formatErrors: (_, body) => {
      const { clientErrors: ofClient, ...errors } = formatOrderErrors(body);
      setClientErrors(ofClient);
      return errors as Record<string, string>;
    },
  });

  useEffect(() => draft.follow(form.typed as () => Partial<OrderValues>), []);

  const save = async () => {
    setSettling(true);
    const isSettled = await draft.settle().then(
      () => true,
      () => false,
    );
    setSettling(false);
    return isSettled && form.save();
  };
  useHeaderParams(navigation, { acceptFunction: save, withoutGoingBack: true });

  const clear = (...names: string[]) => form.clearErrors(names as never);

  /** Changes values of the form that don't affect the totals. */
  const choose = (values: Partial<OrderValues>) => {
    for (const [name, value] of Object.entries(values)) form.setValue(name as never, value as never);
  };
  const part = { order, editMode: true, mayEdit: true, choose };

  return (
    <View style={styles.screen}>
      <LoaderOverlay opened={form.isSaving || isSettling} />
      {draft.failure && <LoadFailure failure={draft.failure} repeat={() => draft.settle().catch(() => undefined)} />}
      <RecordForm form={form}>
        <OrderLines
          order={order}
          isPending={isPending}
          lineEditorOnChange={(line, isDeleted, changes) => {
            clear("items", "minimum_price", "quantity");
            return isDeleted ? draft.removeLine(line) : draft.tryChoice((now) => changeLines(now, line, changes));
          }}
          onPaymentChange={(payment_gateway_id) => {
            clear("payment_gateway_id");
            draft.choose(() => ({ payment_gateway_id }));
          }}
          onShippingCostChange={(delivery_price) => draft.tryChoice(() => ({ delivery_price }))}
          onDiscountChange={(discount) => draft.tryChoice((now) => addDiscount(now, discount))}
          onDiscountRemove={() => draft.choose(() => ({ discounts_attributes: [], not_create_discounts: false }))}
          enabledHandleDiscounts={draft.choices.not_create_discounts}
          goToDeliveryPick={() => {
            clear("delivery_variant_id");
            pickDelivery.open();
          }}
        />
        <NewOrderAddress
          {...part}
          draft={draft}
          onAddress={() => clear("country", "address")}
          savePoint={pickDelivery.savePoint}
        />
        <NewOrderClient
          draft={draft}
          clientErrors={clientErrors}
          onClient={() => {
            clear("client");
            setClientErrors(undefined);
          }}
        />
        <WithDictionaries names={["fields"]}>
          <OwnFields {...part} />
        </WithDictionaries>
        <FieldsCard>
          <RfStyledInput name="comment" label={strings.comment} multiline editMode />
          <RfStyledInput name="manager_comment" label={strings.managerComment} multiline editMode />
        </FieldsCard>
        <Responsible {...part} />
        <Statuses
          choose={({ custom_status_permalink: status, ...payment }) =>
            // The status may affect the order, so the server calculates it again.
            status ? draft.choose(() => ({ custom_status_permalink: status })) : choose(payment)
          }
          disabled={false}
        />
      </RecordForm>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
