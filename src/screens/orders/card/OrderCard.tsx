import { getFields } from "@/core/dictionaries";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { Toast } from "@/core/toast";
import { trackEvent } from "@/core/tracking";
import { fieldsSelector, usersSelector } from "@/data/dictionarySelectors";
import { AVAILABLE_FIELDS, ORDER_DESTINY } from "@/data/fields";
import type { Order, OrderChanges } from "@/data/orders/order";
import { orderRightsSelector } from "@/data/orders/orderRights";
import { updateOrder } from "@/data/orders/orders";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RecordForm } from "@/kit/record/RecordForm";
import { useCardInput } from "@/kit/record/useCardInput";
import type { useRecord } from "@/kit/record/useRecord";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { strings } from "@/texts/strings";
import { AdditionalFields } from "./AdditionalFields";
import { FormChoiseField } from "./ChoiseField";
import { OrderDelivery, type OrderPartProps } from "./OrderDelivery";
import { OrderHistory, OrderSources } from "./OrderPast";
import { OrderStatuses } from "./OrderStatuses";
import { getOrderErrors, getOrderValues, type OrderValues, toOrderChanges } from "./orderForm";

interface OrderCardProps extends ScreenProps<"Order"> {
  order: Order;
  card: ReturnType<typeof useRecord<Order, Order["id"]>>;
}

/** All of an order, changed where it stands: choices at once, texts field by field or, in edit mode, together. */
export function OrderCard({ navigation, route, order, card }: OrderCardProps) {
  const dispatch = useAppDispatch();
  const fields = useTypeSelector(fieldsSelector);
  const { accessInfoEdit } = useTypeSelector((state) => orderRightsSelector(state, order));

  const update = (data: OrderChanges) => dispatch(updateOrder({ id: order.id, data }));
  const form = useRecordForm<OrderValues, Order>(getOrderValues(order, fields), {
    send: (changes) => update(toOrderChanges(changes, order, fields)),
    onSaved: () => trackEvent("edit_order"),
    formatErrors: getOrderErrors,
  });
  const saveAll = async () => {
    trackEvent("edit_order_accept");
    const isSaved = await form.save();
    // A field may have come into use by it.
    if (isSaved) dispatch(getFields()).catch(() => undefined);
    return isSaved;
  };
  useHeaderParams(navigation, { saveFunction: saveAll, resetFunc: form.reset, forgetTyping: form.drop });

  const savePart = async (data: OrderChanges) => {
    await update(data);
    trackEvent("edit_order");
    Toast.showNormal(strings.successResponse);
  };
  const part: OrderPartProps = {
    order,
    editMode: route.params.editMode ?? false,
    // What a list has of the order may lack a text, which typing would replace unseen.
    mayEdit: accessInfoEdit && card.isWhole,
    choose: form.saveNow,
  };

  return (
    <RecordForm form={form} refreshControl={<RefreshControl refreshing={card.refreshing} onRefresh={card.refresh} />}>
      {card.failure && <LoadFailure failure={card.failure} repeat={card.refresh} />}
      <Statuses choose={form.saveNow} disabled={!accessInfoEdit} />
      <OrderDelivery {...part} savePart={savePart} />
      <OwnFields {...part} />
      <Responsible {...part} />
      {!part.editMode && (
        <>
          <OrderHistory order={order} />
          <OrderSources order={order} />
        </>
      )}
    </RecordForm>
  );
}

export function Statuses({ choose, disabled }: Pick<OrderPartProps, "choose"> & { disabled: boolean }) {
  const status = useCardInput<string>({ name: "custom_status_permalink" }).value;
  const payment = useCardInput<Order["financial_status"]>({ name: "financial_status" }).value;
  return <OrderStatuses status={status} payment={payment} onChange={choose as never} disabled={disabled} />;
}

/** What the store asks about its orders besides. */
export function OwnFields({ order: { fields_values = [] }, editMode, mayEdit, choose }: OrderPartProps) {
  const fields = useTypeSelector(fieldsSelector).filter(
    ({ destiny, hide_in_backoffice, type }) =>
      destiny === ORDER_DESTINY && !hide_in_backoffice && AVAILABLE_FIELDS.includes(type),
  );
  const isFilledIn = fields_values.some(({ field_id, value }) => value && fields.some(({ id }) => id === field_id));
  if (!editMode && !isFilledIn) return null;

  return (
    <FieldsCard title={strings.fieldValues}>
      <AdditionalFields
        fields={fields}
        stored={fields_values}
        editable={editMode}
        accessEdit={mayEdit}
        onChoice={choose}
      />
    </FieldsCard>
  );
}

export function Responsible({ editMode, mayEdit, choose }: OrderPartProps) {
  const users = useTypeSelector(usersSelector);
  return (
    <FieldsCard>
      <FormChoiseField
        name="responsible_user_id"
        placeholder={strings.responsibleManager}
        variants={[{ id: null, name: strings.noChoiceMade }, ...users]}
        emptyPlaceholder={strings.notSelected}
        useRemovedPlaceholder={false}
        disabled={!mayEdit}
        doublePress={!editMode}
        // Who hands the order over may have no right to change it afterwards, so in edit mode it goes with the texts.
        onChange={editMode ? undefined : (id) => choose({ responsible_user_id: id as number | null })}
      />
    </FieldsCard>
  );
}
