import { OrdersScreen } from "@/screens/orders/OrdersScreen";
import { strings } from "@/texts/strings";
import { later } from "../later";
import {
  accept,
  acceptWhileSet,
  filtersHeader,
  header,
  idOfParams,
  ownHeader,
  print,
  titleOfParams,
  titleOr,
} from "../options";
import { BareHeader } from "../ScreenFrame";

export const orderTabs = {
  Orders: { getComponent: () => OrdersScreen, options: { title: strings.orders } },
  Tasks: { component: later("TasksScreen"), options: { title: strings.tasks } },
};

export const orderRoutes = {
  Order: {
    component: later("OrderScreen"),
    options: ownHeader(later("OrderHeader", BareHeader)),
    getId: idOfParams,
  },
  Widgets: { component: later("WidgetsScreen"), options: header(titleOfParams) },
  Task: { component: later("TaskScreen"), options: header(titleOr(strings.task), { right: acceptWhileSet }) },
  Filters: { component: later("OrdersFiltersScreen"), options: filtersHeader },
  TasksFilters: { component: later("TasksFiltersScreen"), options: filtersHeader },
  OutletPicker: { component: later("OutletPickerScreen"), options: header(strings.pickupPoints) },
  OrdersInTask: { getComponent: () => OrdersScreen, options: header(strings.orders, { isFlat: true }) },
  CreateOrder: {
    component: later("CreateOrderScreen"),
    options: header(strings.newOrder, { right: accept }),
  },
  DeliveryPick: {
    component: later("DeliveryPickScreen"),
    options: header(({ title }) => title ?? strings.enterCity, { right: acceptWhileSet }),
  },
  Documents: { component: later("OrderDocumentsScreen"), options: header(strings.documents) },
  Document: { component: later("DocumentScreen"), options: header(titleOfParams, { right: print }) },
};
