import { strings } from "@/texts/strings";
import { asList, createThunk } from "./requests/requests";
import { createSimpleGetterSlice, type DictionaryState } from "./requests/simpleGetterSlice";
import type { CompoundAction } from "./state";

export interface StaffUser {
  id: number;
  name: string;
  email?: string;
  phone?: string;
}

export interface Field {
  id: number;
  type: string;
  destiny: number;
  system_name?: string | null;
  active: boolean;
  position: number;
  obligatory?: boolean;
  office_title: string;
  show_in_checkout?: boolean;
  hide_in_backoffice?: boolean;
  field_options?: { value: string }[];
}

export interface DeliveryVariant {
  id: number;
  title: string;
  type: string;
}

export interface PaymentGateway {
  id: number;
  title: string;
  margin?: string | null;
  type?: string;
}

export interface StockCurrency {
  id: number;
  code: string;
  title: string;
  exchange_rate?: string;
  is_default?: boolean;
}

interface SiteCurrency {
  id: string | number;
  code: string;
  title?: string;
}

interface ClientType {
  id: number;
  tarvelo_type: string;
  enabled: boolean;
}

export interface PriceKind {
  id: number;
  title: string;
  variant_price_method_name: string;
}

export interface CustomStatus {
  permalink: string;
  /** The built-in status that a store's own one stands for. */
  system_status?: string;
  title: string;
  color: string;
}

export interface Unit {
  key: string;
  title: string;
  precision: number;
}

export interface Country {
  id: number;
  code: string;
  title: string;
}

export interface SalesChannel {
  id: number;
  /** The type: "site", "ozon", "wildberries" … */
  key: string;
  title: string;
  channel_type_title?: string;
}

export interface AvailableSalesChannel {
  /** The type, like a sales channel's `key`. */
  id: string;
  title: string;
  /** The admin page that adds it. */
  path: string;
}

export interface FeedbackChannel {
  id: number;
  sales_channel_id: number;
  name: string;
  sales_channel_type: string;
  valuation: string | null;
}

declare module "@/core/state" {
  interface RootState {
    users: DictionaryState<StaffUser>;
    fields: DictionaryState<Field>;
    deliveryVariants: DictionaryState<DeliveryVariant>;
    paymentGateways: DictionaryState<PaymentGateway>;
    stockCurrencies: DictionaryState<StockCurrency>;
    siteCurrencies: DictionaryState<SiteCurrency, string | number>;
    clientTypes: DictionaryState<ClientType>;
    priceKinds: DictionaryState<PriceKind>;
    customStatuses: DictionaryState<CustomStatus, string>;
    units: DictionaryState<Unit, string>;
    countries: DictionaryState<Country>;
    salesChannels: DictionaryState<SalesChannel>;
    feedbackChannels: DictionaryState<FeedbackChannel>;
  }
}

export const [users, getUsers, createUsersSelectors, getUsersThunk] = createSimpleGetterSlice<StaffUser>(
  "users",
  "~mobile_users",
);
export const [fields, getFields, createFieldsSelectors] = createSimpleGetterSlice<Field>("fields", "~fields");
export const [deliveryVariants, getDeliveryVeriants, createDeliveryVariantsSelectors] =
  createSimpleGetterSlice<DeliveryVariant>("deliveryVariants", "~mobile/options/delivery_variants");
export const [paymentGateways, getPaymentGateways, createPaymentGatewaysSelectors] =
  createSimpleGetterSlice<PaymentGateway>("paymentGateways", "~mobile/options/payment_gateways");
export const [stockCurrencies, getStockCurrencies, createStockCurrenciesSelectors] =
  createSimpleGetterSlice<StockCurrency>("stockCurrencies", "~mobile/options/stock_currencies");
export const [siteCurrencies, getSiteCurrencies, createSiteCurrenciesSelectors] = createSimpleGetterSlice<
  SiteCurrency,
  string | number,
  Omit<SiteCurrency, "id"> | null
>("siteCurrencies", "~mobile/options/site_currency", {
  mayBeNull: true,
  transformResponse: (currency) => (currency ? [{ id: currency.code, ...currency }] : []),
});
export const [clientTypes, getClientTypes, createClientTypesSelectors] = createSimpleGetterSlice<ClientType>(
  "clientTypes",
  "~mobile/options/client_types",
);
export const [priceKinds, getPriceKinds, createPriceKindsSelectors] = createSimpleGetterSlice<PriceKind>(
  "priceKinds",
  "~mobile/options/price_kinds",
);
export const [customStatuses, getCustomStatuses, createCustomStatusesSelectors] = createSimpleGetterSlice<
  CustomStatus,
  string
>("customStatuses", "~custom_statuses", { adapterParams: { selectId: (status) => status.permalink } });
export const [units, getUnits, createUnitsSelectors] = createSimpleGetterSlice<Unit, string>(
  "units",
  "~mobile/options/units_info",
  { params: { lang: strings.currentLanguage }, adapterParams: { selectId: (unit) => unit.key } },
);
export const [countries, getCountries, createCountriesSelectors] = createSimpleGetterSlice<Country>(
  "countries",
  "~mobile/options/account_countries",
);
export const [salesChannels, getSalesChannels, createSalesChannelsSelectors] = createSimpleGetterSlice<SalesChannel>(
  "salesChannels",
  "~mobile/sales_channels",
);
export const [feedbackChannels, getFeedbackChannels, createFeedbackChannelsSelectors] =
  createSimpleGetterSlice<FeedbackChannel>("feedbackChannels", "~mobile/feedbacks/sales_channels_ratings", {
    adapterParams: { selectId: (channel) => channel.sales_channel_id },
  });

/** The sales channels that the store can still add, each with the admin page that adds it. */
export const [getAvailableSalesChannels] = createThunk<void, AvailableSalesChannel[]>(
  "index/availableSalesChannels",
  () => ({ url: "~mobile/sales_channels/available_to_create.json" }),
  asList,
);

const loads = {
  // In the order of the requests. The list of orders, which the app opens with, shows the first two.
  salesChannels: getSalesChannels,
  customStatuses: getCustomStatuses,
  paymentGateways: getPaymentGateways,
  deliveryVariants: getDeliveryVeriants,
  priceKinds: getPriceKinds,
  fields: getFields,
  stockCurrencies: getStockCurrencies,
  siteCurrencies: getSiteCurrencies,
  units: getUnits,
  countries: getCountries,
  users: getUsers,
  clientTypes: getClientTypes,
};

/** A list that is loaded at the start of every session. */
export type DictionaryName = keyof typeof loads;

export const dictionaryNames = Object.keys(loads) as DictionaryName[];

/** Loads the lists that aren't being loaded already. Resolves when all loads have ended, even if some have failed. */
export const loadDictionaries =
  (names: readonly DictionaryName[]): CompoundAction<Promise<unknown>> =>
  (dispatch, getState) => {
    const idle = names.filter((name) => !getState()[name].fetching);
    return Promise.allSettled(idle.map((name) => dispatch(loads[name]() as CompoundAction<Promise<unknown>>)));
  };
