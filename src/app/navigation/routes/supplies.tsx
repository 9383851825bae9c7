import type { SalesChannel } from "@/core/dictionaries";
import type { Order } from "@/data/orders/order";
import type { Supply } from "@/data/supplies/supplies";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { strings } from "@/texts/strings";
import { accept, filtersHeader, header, idOfParams, titleOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    Supplies: undefined;
    SuppliesFilters: ResetParams;
    Supply: { id: Supply["id"]; title?: string };
    CreateSupply: AcceptParams;
    SuppliesInOrder: {
      fromOrder: true;
      salesChannelId: SalesChannel["id"];
      orderId: Order["id"];
      /** Gets the supply that holds the order now; the back arrow gives none. */
      backFunc: (supplyId?: Supply["id"]) => void;
    };
  }
}

export const supplyTabs = {
  Supplies: { getComponent: () => PlainScreen, options: tab(strings.supplies.title) },
};

export const supplyRoutes = {
  Supply: { getComponent: () => PlainScreen, options: header(titleOfParams, { gesture: false }), getId: idOfParams },
  CreateSupply: {
    getComponent: () => PlainScreen,
    options: header(strings.supplies.createSupply, { right: accept, gesture: false }),
  },
  SuppliesFilters: { getComponent: () => PlainScreen, options: filtersHeader },
  SuppliesInOrder: { getComponent: () => PlainScreen, options: header(strings.supplies.title, { look: "plain" }) },
};
