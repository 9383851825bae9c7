import type { Supply } from "@/data/supplies/supplies";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { SuppliesFiltersScreen } from "@/screens/supplies/SuppliesFiltersScreen";
import { SuppliesScreen } from "@/screens/supplies/SuppliesScreen";
import { SupplyPickScreen } from "@/screens/supplies/SupplyPickScreen";
import { strings } from "@/texts/strings";
import { accept, filtersHeader, header, idOfParams, titleOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    Supply: { id: Supply["id"]; title?: string };
    CreateSupply: AcceptParams;
  }
}

export const supplyTabs = {
  Supplies: { getComponent: () => SuppliesScreen, options: tab(strings.supplies.title) },
};

export const supplyRoutes = {
  Supply: { getComponent: () => PlainScreen, options: header(titleOfParams, { gesture: false }), getId: idOfParams },
  CreateSupply: {
    getComponent: () => PlainScreen,
    options: header(strings.supplies.createSupply, { right: accept, gesture: false }),
  },
  SuppliesFilters: { getComponent: () => SuppliesFiltersScreen, options: filtersHeader },
  SuppliesInOrder: { getComponent: () => SupplyPickScreen, options: header(strings.supplies.title, { look: "plain" }) },
};
