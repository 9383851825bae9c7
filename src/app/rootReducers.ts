import { accounts } from "@/core/accounts";
import { credentials } from "@/core/credentials";
import {
  clientTypes,
  countries,
  customStatuses,
  deliveryVariants,
  feedbackChannels,
  fields,
  orderViews,
  paymentGateways,
  priceKinds,
  salesChannels,
  siteCurrencies,
  stockCurrencies,
  units,
  users,
} from "@/core/dictionaries";
import { localSettings } from "@/core/localSettings";
import { loginData } from "@/core/loginData";
import { adverts } from "@/data/adverts";
import { messages } from "@/data/chats";
import { clients } from "@/data/clients";
import { clientTags } from "@/data/clientTags";
import { collections } from "@/data/collections";
import { dashboard } from "@/data/dashboard";
import { deficitProducts } from "@/data/deficitProducts";
import { feedbacks } from "@/data/feedbacks";
import { filters } from "@/data/filters";
import { firstSteps } from "@/data/firstSteps";
import { jivo } from "@/data/jivo";
import { mobileClients } from "@/data/mobileClients";
import { notifications } from "@/data/notifications";
import { orders } from "@/data/orders";
import { presets } from "@/data/presets";
import { productAnalytics } from "@/data/productAnalytics";
import { productOptions } from "@/data/productOptions";
import { productProperties } from "@/data/productProperties";
import { products } from "@/data/products";
import { productsRatings } from "@/data/productsRatings";
import { supplies } from "@/data/supplies";
import { tableSettings } from "@/data/tableSettings";
import { tasks } from "@/data/tasks";
import { tickets } from "@/data/tickets";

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
};
