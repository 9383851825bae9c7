import { OrderHeader } from "@/screens/orders/card/OrderHeader";
import { OrderScreen } from "@/screens/orders/card/OrderScreen";
import { CreateOrderScreen } from "@/screens/orders/creation/CreateOrderScreen";
import { DeliveryPickScreen } from "@/screens/orders/creation/DeliveryPickScreen";
import { OutletPickerScreen } from "@/screens/orders/creation/OutletPickerScreen";
import { DocumentScreen } from "@/screens/orders/documents/DocumentScreen";
import { OrderDocumentsScreen } from "@/screens/orders/documents/OrderDocumentsScreen";
import { OrdersFiltersScreen } from "@/screens/orders/OrdersFiltersScreen";
import { OrdersScreen } from "@/screens/orders/OrdersScreen";
import { TaskScreen } from "@/screens/orders/tasks/TaskScreen";
import { TasksFiltersScreen } from "@/screens/orders/tasks/TasksFiltersScreen";
import { TasksScreen } from "@/screens/orders/tasks/TasksScreen";
import { WidgetsScreen } from "@/screens/orders/widgets/WidgetsScreen";
import { strings } from "@/texts/strings";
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

export const orderTabs = {
  Orders: { getComponent: () => OrdersScreen, options: { title: strings.orders } },
  Tasks: { getComponent: () => TasksScreen, options: { title: strings.tasks } },
};

export const orderRoutes = {
  Order: {
    getComponent: () => OrderScreen,
    options: ownHeader(() => OrderHeader),
    getId: idOfParams,
  },
  Widgets: { getComponent: () => WidgetsScreen, options: header(titleOfParams) },
  Task: {
    getComponent: () => TaskScreen,
    options: header(titleOr(strings.task), { right: acceptWhileSet }),
    getId: idOfParams,
  },
  Filters: { getComponent: () => OrdersFiltersScreen, options: filtersHeader },
  TasksFilters: { getComponent: () => TasksFiltersScreen, options: filtersHeader },
  OutletPicker: { getComponent: () => OutletPickerScreen, options: header(strings.pickupPoints) },
  OrdersInTask: { getComponent: () => OrdersScreen, options: header(strings.orders, { isFlat: true }) },
  CreateOrder: {
    getComponent: () => CreateOrderScreen,
    options: header(strings.newOrder, { right: accept }),
  },
  DeliveryPick: {
    getComponent: () => DeliveryPickScreen,
    options: header(({ title }) => title ?? strings.enterCity, { right: acceptWhileSet }),
  },
  Documents: { getComponent: () => OrderDocumentsScreen, options: header(strings.documents) },
  Document: { getComponent: () => DocumentScreen, options: header(titleOfParams, { right: print }) },
};
