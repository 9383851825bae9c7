import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { fieldsSelector, usersSelector } from "@/data/dictionarySelectors";
import { AVAILABLE_FIELDS, ORDER_DESTINY } from "@/data/fields";
import type { Order } from "@/data/orders/order";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { cardRowStyles } from "@/kit/record/CardRow";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { useCardInput } from "@/kit/record/useCardInput";
import { CustomText, SingleTimePicker } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { AdditionalFields } from "./AdditionalFields";
import { FormChoiseField } from "./ChoiseField";
import { OrderStatuses } from "./OrderStatuses";
import type { OrderValues } from "./orderForm";

// The fields that an order's card and the form of a new order share, for use in a `RecordForm`.

export interface OrderPartProps {
  order: Order;
  editMode: boolean;
  /** The user has the right to change the order's info. */
  mayEdit: boolean;
  /** Saves choices of the form at once. */
  choose: (choice: Partial<OrderValues>) => void;
}

export function Statuses({ choose, disabled }: Pick<OrderPartProps, "choose"> & { disabled: boolean }) {
  const status = useCardInput<string>({ name: "custom_status_permalink" }).value;
  const payment = useCardInput<Order["financial_status"]>({ name: "financial_status" }).value;
  return <OrderStatuses status={status} payment={payment} onChange={choose as never} disabled={disabled} />;
}

/** The store's custom fields for orders. */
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

export const Responsible = ({ editMode, mayEdit, choose }: OrderPartProps) => (
  <FieldsCard>
    {/* Who hands the order over may have no right to change it afterwards, so in edit mode it goes with the texts. */}
    <ResponsibleChoice mayEdit={mayEdit} doublePress={!editMode} choose={editMode ? undefined : choose} />
  </FieldsCard>
);

interface ResponsibleChoiceProps extends Pick<OrderPartProps, "mayEdit">, Partial<Pick<OrderPartProps, "choose">> {
  doublePress?: boolean;
}

export function ResponsibleChoice({ mayEdit, choose, doublePress }: ResponsibleChoiceProps) {
  const users = useTypeSelector(usersSelector);
  return (
    <WithDictionaries names={["users"]}>
      <FormChoiseField
        name="responsible_user_id"
        placeholder={strings.responsibleManager}
        variants={[{ id: null, name: strings.noChoiceMade }, ...users]}
        emptyPlaceholder={strings.notSelected}
        useRemovedPlaceholder={false}
        disabled={!mayEdit}
        doublePress={doublePress}
        onChange={choose && ((id) => choose({ responsible_user_id: id as number | null }))}
      />
    </WithDictionaries>
  );
}

/** The start and end time of the delivery. */
export function DeliveryTime({ editMode, mayEdit, choose }: Omit<OrderPartProps, "order">) {
  const fromHour = useCardInput<number>({ name: "delivery_from_hour" }).value;
  const fromMinutes = useCardInput<number>({ name: "delivery_from_minutes" }).value;
  const toHour = useCardInput<number>({ name: "delivery_to_hour" }).value;
  const toMinutes = useCardInput<number>({ name: "delivery_to_minutes" }).value;
  const common = { disabled: !mayEdit, doublePressAvailable: !editMode };

  return (
    <View style={[cardRowStyles.row, styles.time]}>
      <CustomText style={cardRowStyles.label}>{strings.deliveryTime}</CustomText>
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

/** Says what has to be entered before a pick-up point can be chosen. */
export const outletErrors = ({ shipping_address, order_lines }: Partial<Order>) =>
  [
    !shipping_address?.location?.kladr_code && strings.errors.needAdressForPickpoint,
    !order_lines?.length && strings.errors.needOrderlineForPickpoint,
  ]
    .filter(Boolean)
    .join("\n");

const styles = StyleSheet.create({
  time: { flexDirection: "column", alignItems: "stretch", gap: 4, paddingTop: 10 },
  times: { flexDirection: "row", justifyContent: "space-between" },
});
