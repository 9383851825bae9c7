import type { DeliveryInfo, Order, ShippingAddress, UnsavedOrder } from "@/data/orders/order";
import type { DeliveryOffer } from "@/data/orders/orderDelivery";
import type { OrderDocument, OrderWidget } from "@/data/orders/orderDocuments";
import type { Task } from "@/data/orders/tasks";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import type { EditParams } from "@/kit/header/EditButton";
import type { PrintParams } from "@/kit/header/PrintButton";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { OrderHeader } from "@/screens/orders/card/OrderHeader";
import { OrderScreen } from "@/screens/orders/card/OrderScreen";
import { OrdersFiltersScreen } from "@/screens/orders/OrdersFiltersScreen";
import { OrdersScreen } from "@/screens/orders/OrdersScreen";
import { strings } from "@/texts/strings";
import { accept, acceptWhileSet, filtersHeader, header, idOfParams, print, titleOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";
import { framed } from "../ScreenFrame";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    Tasks: undefined;
    Order: EditParams & {
      id: Order["id"];
      /** Stand in the header until the order is there. */
      number?: Order["number"];
      date?: Order["created_at"];
      /** Opened from its client's card. */
      noClient?: boolean;
      fromChat?: boolean;
      backFunc?: () => void;
      /** Drops what was typed, for who leaves an order that was deleted. */
      forgetTyping?: () => void;
    };
    Widgets: { title: string; widgets: OrderWidget[] };
    Task: AcceptParams & {
      title: string;
      /** None for a new task. */
      task?: Task;
      /** The order of a new task. */
      order_id?: Order["id"] | null;
      taskChanged?: () => void;
    };
    TasksFilters: ResetParams;
    OutletPicker: { order: UnsavedOrder; chooseCallback: (outlet: DeliveryInfo) => void };
    CreateOrder: AcceptParams & {
      /** To be repeated. */
      order?: UnsavedOrder;
    };
    DeliveryPick: AcceptParams & {
      title?: string;
      order: UnsavedOrder;
      onDeliveryChange: (offer: DeliveryOffer) => void;
      onLocationChange: (address: ShippingAddress) => void;
      goToOutletPick: (deliveryVariantId: DeliveryOffer["id"]) => void;
      getDeliveryMethods: () => Promise<DeliveryOffer[]>;
      getExternalPrice: (url: string) => Promise<DeliveryInfo[]>;
    };
    Documents: { orderId: Order["id"]; orderDocuments: OrderDocument[]; mainHost?: string; mainHostProtocol?: string };
    Document: PrintParams & {
      title: string;
      /** The PDF's address. */
      source: string;
    };
  }
}

export const orderTabs = {
  Orders: { getComponent: () => OrdersScreen, options: tab(strings.orders) },
  Tasks: { getComponent: () => PlainScreen, options: tab(strings.tasks) },
};

export const orderRoutes = {
  Order: { getComponent: () => OrderScreen, options: { header: framed(OrderHeader as never) }, getId: idOfParams },
  Widgets: { getComponent: () => PlainScreen, options: header(titleOfParams) },
  Task: { getComponent: () => PlainScreen, options: header(titleOfParams, { right: acceptWhileSet }) },
  Filters: { getComponent: () => OrdersFiltersScreen, options: filtersHeader },
  TasksFilters: { getComponent: () => PlainScreen, options: filtersHeader },
  OutletPicker: { getComponent: () => PlainScreen, options: header(strings.pickupPoints) },
  OrdersInTask: { getComponent: () => OrdersScreen, options: header(strings.orders, { look: "plain" }) },
  CreateOrder: {
    getComponent: () => PlainScreen,
    options: header(strings.newOrder, { right: accept, gesture: false }),
  },
  DeliveryPick: {
    getComponent: () => PlainScreen,
    options: header(({ title }) => title ?? strings.enterCity, { right: acceptWhileSet }),
  },
  Documents: { getComponent: () => PlainScreen, options: header(strings.documents) },
  Document: { getComponent: () => PlainScreen, options: header(titleOfParams, { right: print }) },
};
