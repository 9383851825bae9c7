import { useEffect } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";
import { getCustomStatuses } from "@/core/dictionaries";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import {
  customStatusesSelector,
  deliveryVariantsSelector,
  paymentGatewaysSelector,
  salesChannelsSelector,
  usersSelector,
} from "@/data/dictionarySelectors";
import { FiltersNames, resetFilter, setOrdersFilter } from "@/data/filters/filters";
import { deletedFiltersStatuses, filtersSorts, type OrdersFilter } from "@/data/filters/ordersFilter";
import { statuses } from "@/data/orders/orderStatuses";
import { FurtherDown } from "@/kit/basics/FurtherDown";
import { allOption } from "@/kit/fields/allOption";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FormSegmentButton, FormSelect, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { FormChannelSelect } from "@/kit/forms/FormChannelSelect";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    Filters: ResetParams;
  }
}

/** The form with the filters and the sort order of the orders list. */
export function OrdersFiltersScreen({ navigation }: ScreenProps<"Filters">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector((state) => state.filters.orders);
  const { control, handleSubmit } = useForm<OrdersFilter>({ defaultValues: filter });
  const options = useFilterOptions();

  const apply = handleSubmit(({ status: _, view_id: __, ...values }) => {
    dispatch(setOrdersFilter(values));
  });
  const reset = () => dispatch(resetFilter(FiltersNames.Orders));

  useEffect(() => {
    dispatch(getCustomStatuses()).catch(() => undefined);
  }, []);

  return (
    <FiltersForm navigation={navigation} control={control} apply={apply} reset={reset}>
      <Card>
        <WithDictionaries names={["salesChannels"]} isPadded>
          <FormChannelSelect control={control} options={options.channels} />
        </WithDictionaries>
        <WithDictionaries names={["customStatuses"]} isPadded>
          <FormSelectMultiple
            name="custom_status"
            control={control}
            label={strings.fulfillmentStatus}
            options={options.statuses}
          />
        </WithDictionaries>
        <WithDictionaries names={["deliveryVariants"]} isPadded>
          <FormSelectMultiple
            name="delivery_variant"
            control={control}
            label={strings.deliveryFilter}
            options={options.deliveries}
          />
        </WithDictionaries>
        <WithDictionaries names={["paymentGateways"]} isPadded>
          <FormSelectMultiple
            name="payment_gateway_id"
            control={control}
            label={strings.paymentFilter}
            options={options.payments}
          />
        </WithDictionaries>
        <FurtherDown>
          <View style={{ gap: 16, paddingVertical: 16 }}>
            <FormSegmentButton
              name="financial_status"
              control={control}
              label={strings.financialStatus}
              segments={financialStatuses}
              fullWidth
            />
            <FormSegmentButton
              name="deleted"
              control={control}
              label={strings.deletedFilter}
              segments={deletedFiltersStatuses}
              fullWidth
            />
          </View>
        </FurtherDown>
      </Card>
      <FurtherDown>
        <Card>
          <WithDictionaries names={["users"]} isPadded>
            <FormSelect
              name="responsible_user_id"
              control={control}
              label={strings.responsibleManager}
              options={options.users}
            />
          </WithDictionaries>
        </Card>
        <SortCard control={control} by="sort" order="sort_order" options={filtersSorts} />
      </FurtherDown>
    </FiltersForm>
  );
}

const financialStatuses = [
  { key: null, title: strings.allFilters },
  { key: "paid" as const, title: strings.statuses.paid },
  { key: "pending" as const, title: strings.statuses.pendingPay },
];

function useFilterOptions() {
  const customStatuses = useTypeSelector(customStatusesSelector);
  const users = useTypeSelector(usersSelector);
  const channels = useTypeSelector(salesChannelsSelector);
  return {
    channels: channelOptions(channels),
    statuses: customStatuses.length
      ? customStatuses.map(({ permalink, title }) => ({ id: permalink, label: title }))
      : Object.entries(statuses).map(([id, label]) => ({ id, label: label ?? "" })),
    deliveries: useTypeSelector(deliveryVariantsSelector).map(({ id, title }) => ({ id, label: title })),
    payments: useTypeSelector(paymentGatewaysSelector).map(({ id, title }) => ({ id, label: title })),
    users: [allOption, ...users.map(({ id, name, email }) => ({ id, title: name || "-", description: email }))],
  };
}
