import {
  createClientTypesSelectors,
  createCountriesSelectors,
  createCustomStatusesSelectors,
  createDeliveryVariantsSelectors,
  createFeedbackChannelsSelectors,
  createFieldsSelectors,
  createPaymentGatewaysSelectors,
  createPriceKindsSelectors,
  createSalesChannelsSelectors,
  createSiteCurrenciesSelectors,
  createStockCurrenciesSelectors,
  createUnitsSelectors,
  createUsersSelectors,
} from "@/core/dictionaries";
import type { RootState } from "@/core/state";

export const { selectAll: usersSelector, selectById: userByIdSelector } = createUsersSelectors();
export const { selectAll: fieldsSelector } = createFieldsSelectors();
export const { selectAll: deliveryVariantsSelector } = createDeliveryVariantsSelectors();
export const { selectAll: paymentGatewaysSelector } = createPaymentGatewaysSelectors();
export const { selectAll: stockCurrenciesSelector } = createStockCurrenciesSelectors();
/** At most one: the site's currency. */
export const { selectAll: siteCurrenciesSelector } = createSiteCurrenciesSelectors();
export const { selectAll: clientTypesSelector } = createClientTypesSelectors();
export const { selectAll: priceKindsSelector } = createPriceKindsSelectors();
export const { selectAll: customStatusesSelector, selectById: customStatusByIdSelector } =
  createCustomStatusesSelectors();
export const { selectAll: unitsSelector, selectById: unitByIdSelector } = createUnitsSelectors();
export const { selectAll: countriesSelector } = createCountriesSelectors();
export const { selectAll: salesChannelsSelector, selectById: salesChannelByIdSelector } =
  createSalesChannelsSelectors();
export const { selectAll: feedbackChannelsSelector, selectById: feedbackChannelByIdSelector } =
  createFeedbackChannelsSelectors();

/** The code of the site's currency. Undefined until it is loaded, "RUR" if the store has none. */
export const siteCurrencySelector = (state: RootState) =>
  state.siteCurrencies.isLoaded ? (siteCurrenciesSelector(state)[0]?.code ?? "RUR") : undefined;
