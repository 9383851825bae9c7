import {
  clientTypes,
  countries,
  customStatuses,
  deliveryVariants,
  feedbackChannels,
  fields,
  paymentGateways,
  priceKinds,
  salesChannels,
  siteCurrencies,
  stockCurrencies,
  units,
  users,
} from "@/core/dictionaries";
import { accounts } from "@/core/session/accounts";
import { credentials } from "@/core/session/credentials";
import { localSettings } from "@/core/session/localSettings";
import { loginData } from "@/core/session/loginData";
import { work } from "@/core/work";
import { firstSteps } from "@/data/account/firstSteps";
import { mobileClients } from "@/data/account/mobileClients";
import { notifications } from "@/data/account/notifications";
import { adverts } from "@/data/analytics/adverts";
import { dashboard } from "@/data/analytics/dashboard";
import { deficitProducts } from "@/data/analytics/deficitProducts";
import { presets } from "@/data/analytics/presets";
import { productAnalytics } from "@/data/analytics/productAnalytics";
import { tableSettings } from "@/data/analytics/tableSettings";
import { collections } from "@/data/catalogue/collections";
import { productOptions } from "@/data/catalogue/productOptions";
import { productProperties } from "@/data/catalogue/productProperties";
import { products } from "@/data/catalogue/products";
import { clients } from "@/data/clients/clients";
import { clientTags } from "@/data/clients/clientTags";
import { filters } from "@/data/filters/filters";
import { messages } from "@/data/messages/chats";
import { drafts } from "@/data/messages/drafts";
import { feedbacks } from "@/data/messages/feedbacks";
import { jivo } from "@/data/messages/jivo";
import { productsRatings } from "@/data/messages/productsRatings";
import { tickets } from "@/data/messages/tickets";
import { orders } from "@/data/orders/orders";
import { orderViews } from "@/data/orders/orderViews";
import { tasks } from "@/data/orders/tasks";
import { supplies } from "@/data/supplies/supplies";

export const rootReducers = {
  credentials,
  accounts,
  users,
  orders,
  localSettings,
  fields,
  deliveryVariants,
  paymentGateways,
  stockCurrencies,
  siteCurrencies,
  clientTypes,
  orderViews,
  priceKinds,
  customStatuses,
  units,
  countries,
  salesChannels,
  feedbackChannels,
  loginData,
  filters,
  tasks,
  supplies,
  messages,
  drafts,
  tickets,
  feedbacks,
  productsRatings,
  jivo,
  notifications,
  firstSteps,
  mobileClients,
  clients,
  clientTags,
  dashboard,
  productAnalytics,
  adverts,
  deficitProducts,
  presets,
  tableSettings,
  collections,
  products,
  productOptions,
  productProperties,
  work,
};
