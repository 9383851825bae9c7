import { useDeferredValue, useLayoutEffect } from "react";
import { useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import { getFields } from "@/core/dictionaries";
import type { Routes, ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { fieldsSelector } from "@/data/dictionarySelectors";
import type { Order, OrderChanges } from "@/data/orders/order";
import { addCoupon, addDiscount, addLine, noteSeenDiscounts } from "@/data/orders/orderAdditions";
import { orderRightsSelector } from "@/data/orders/orderRights";
import { updateOrder } from "@/data/orders/orders";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { RecordForm } from "@/kit/record/RecordForm";
import type { useRecord } from "@/kit/record/useRecord";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { CustomText, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { OrderLines } from "../lines/OrderLines";
import { OrderTasks, OrderWidgets } from "./OrderBeside";
import { OrderDelivery } from "./OrderDelivery";
import { type OrderPartProps, OwnFields, Responsible, Statuses } from "./OrderFields";
import { OrderHistory, OrderSources } from "./OrderPast";
import { addsOwnValues, getOrderErrors, getOrderValues, type OrderValues, toOrderChanges } from "./orderForm";

export interface OrderCardProps extends ScreenProps<"Order"> {
  order: Order;
  /** The cards beside the visible one render only their upper part. */
  isShown: boolean;
  onTyping: (isTyping: boolean) => void;
  load: ReturnType<typeof useRecord<Order, Order["id"]>>;
}

/** An order's card. Choices are saved at once, texts field by field or, in edit mode, together. */
export function OrderCard({ navigation, route, order, isShown, onTyping, load }: OrderCardProps) {
  const dispatch = useAppDispatch();
  const fields = useTypeSelector(fieldsSelector);
  const rights = useTypeSelector((state) => orderRightsSelector(state, order));
  const { accessInfoEdit } = rights;

  const update = (data: OrderChanges) => dispatch(updateOrder({ id: order.id, data }));
  const form = useRecordForm<OrderValues, Order>(getOrderValues(order, fields), {
    send: async (changes) => {
      // A colleague may have filled in the same field: the server would keep both values.
      const present = addsOwnValues(changes, order) ? await load.current() : order;
      return update(toOrderChanges(changes, present, fields));
    },
    onSaved: () => trackEvent("edit_order"),
    formatErrors: getOrderErrors,
  });
  const saveAll = async () => {
    trackEvent("edit_order_accept");
    const isSaved = await form.save();
    // The store may ask for other fields after this save.
    if (isSaved) dispatch(getFields()).catch(() => undefined);
    return isSaved;
  };
  /** For the fields that are opened one by one. */
  const inPlace = {
    ...form,
    save: () => {
      trackEvent("fast_edit_order_accept");
      return form.save();
    },
    cancel: () => {
      trackEvent("fast_edit_order_reset");
      form.cancel();
    },
  };
  const payment_gateway_id = useWatch({ control: form.control, name: "payment_gateway_id" });
  const isTyping = form.openFields.length > 0;
  useLayoutEffect(() => onTyping(isTyping), [isShown, isTyping]);

  // The list's version of the order may lack its lines: without them the sums would be wrong.
  const hasLines = load.isWhole || !!order.order_lines;
  // The upper part renders first: an order may have hundreds of lines.
  const hasAll = useDeferredValue(isShown, false) && isShown && hasLines;
  const change = async (request: CompoundAction<Promise<unknown>>) => {
    await dispatch(request);
    trackEvent("edit_order");
    Toast.showNormal(strings.successResponse);
  };
  const savePart = (data: OrderChanges) => change(updateOrder({ id: order.id, data }));
  const part: OrderPartProps = {
    order,
    // The list's version of the order may lack texts, which the user would overwrite without seeing them.
    editMode: isShown && !!route.params.editMode && load.isWhole,
    mayEdit: accessInfoEdit && load.isWhole,
    choose: form.saveNow,
  };

  return (
    <RecordForm
      form={inPlace}
      refreshControl={<RefreshControl refreshing={load.refreshing} onRefresh={load.refresh} />}
    >
      {load.failure && <LoadFailure failure={load.failure} repeat={load.refresh} />}
      {order.archived && (
        <CustomText type="body-medium" color="danger" style={styles.deleted}>
          {strings.deletedOrder}
        </CustomText>
      )}
      <Statuses choose={form.saveNow} disabled={!accessInfoEdit} />
      <OrderTasks order={order} load={load} isShown={isShown} />
      <OrderDelivery {...part} isShown={isShown} savePart={savePart} />
      {/* Before anybody can type: else leaving edit mode would neither ask nor drop anything. */}
      {isShown && (
        <HeaderParams
          navigation={navigation}
          params={{ saveFunction: saveAll, resetFunc: form.reset, forgetTyping: form.drop }}
        />
      )}
      {hasAll && (
        <>
          <OrderLines
            order={{ ...order, payment_gateway_id }}
            load={load}
            currentOrder={load.current}
            disableLinesEdit={!rights.accessLinesEdit}
            disablePriceEdit={!rights.accessPriceEdit}
            disableInfoEdit={!accessInfoEdit}
            onPaymentChange={(id) => form.saveNow({ payment_gateway_id: id })}
            onShippingCostChange={(delivery_price) => savePart({ delivery_price })}
            onCouponAdd={(coupon) => change(addCoupon(order, coupon))}
            onDiscountSheet={() => dispatch(noteSeenDiscounts(order))}
            onDiscountChange={(discount, _destroy) =>
              discount.id
                ? savePart({ discounts_attributes: [{ ...discount, _destroy }] })
                : change(addDiscount(order, discount))
            }
            lineEditorOnChange={(line, _destroy, changes) =>
              line.id
                ? savePart({ order_lines_attributes: [{ id: line.id, ...changes, _destroy }] })
                : change(addLine(order, line))
            }
          />
          <WithDictionaries names={["fields"]}>
            <OwnFields {...part} />
          </WithDictionaries>
          <Responsible {...part} />
          {!part.editMode && (
            <>
              <OrderHistory order={order} />
              <OrderSources order={order} />
              <OrderWidgets order={order} load={load} />
            </>
          )}
        </>
      )}
    </RecordForm>
  );
}

/** A component of its own, since only the visible order sets the header's params. */
function HeaderParams({ navigation, params }: Pick<ScreenProps<"Order">, "navigation"> & { params: HeaderFunctions }) {
  useHeaderParams(navigation, params);
  return null;
}

type HeaderFunctions = Pick<Routes["Order"], "saveFunction" | "resetFunc" | "forgetTyping">;

const styles = StyleSheet.create({ deleted: { paddingHorizontal: 16, paddingTop: 12 } });
