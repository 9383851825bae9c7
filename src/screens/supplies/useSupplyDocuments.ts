/*
 * Gives a supply screen its menus of printable papers and a direct way to open the supply's own
 * document. A choice in a menu starts a request and hands the result to the shared document
 * opener, which also supplies the fetching flag. Which choices appear depends on whether the
 * supply is a Wildberries one.
 */
import type { ScreenNavigation } from "@/core/navigation";
import type { Order } from "@/data/orders/order";
import {
  getOrdersLabels,
  getOrdersSelectionSheet,
  getProductsLabels,
  getProductsSelectionScheet,
  getSupplyAct,
  getSupplyLabels,
  type Supply,
} from "@/data/supplies/supplies";
import { ActionSheet } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { useDocument } from "../orders/documents/useDocument";
import { isWildberries } from "./supplyState";

export type SupplyPapers = "labels" | "sheet";

/** Fetches and opens the documents of a supply and of its orders. */
export function useSupplyDocuments(
  navigation: Pick<ScreenNavigation, "isFocused">,
  supply: Supply,
  /** All orders but the cancelled ones. */
  left: Order["id"][],
) {
  const [isFetching, open] = useDocument(navigation);
  const { id: supply_id, act } = supply;
  const isForWildberries = isWildberries(supply);

  // Takes a list so that the same request serves the whole supply and a single order, which is
  // passed as a list of one.
  const openOrders = (order_ids: Order["id"][]) => open(strings.orders, getOrdersLabels({ supply_id, order_ids }));
  const openProducts = (order_ids: Order["id"][]) =>
    open(strings.products, getProductsLabels({ supply_id, order_ids }));

  return {
    isFetching,

    // Sheets are requested by the supply's id alone, whereas labels are requested for the orders
    // left, so cancelled ones get none. Product labels are offered for Wildberries only.
    offer: (papers: SupplyPapers) =>
      offer(
        papers === "sheet"
          ? [
              [strings.orders, () => open(strings.orders, getOrdersSelectionSheet(supply_id))],
              [strings.products, () => open(strings.products, getProductsSelectionScheet(supply_id))],
            ]
          : [
              [strings.orders, () => openOrders(left)],
              isForWildberries && [strings.products, () => openProducts(left)],
            ],
      ),

    // The cancel choice appears only for a Wildberries order and only when the caller passes a
    // handler; for Ozon the handler is ignored.
    offerOf: ({ id }: Order, cancel?: () => void) =>
      offer(
        isForWildberries
          ? [
              [strings.supplies.downloadOrderQr, () => openOrders([id])],
              [strings.supplies.downloadProductQr, () => openProducts([id])],
              cancel && [strings.supplies.cancelOrder, cancel],
            ]
          : [[strings.supplies.downloadMarking, () => openOrders([id])]],
      ),

    /** Opens the barcode of a Wildberries supply or the act of an Ozon one. */
    openOwn: () => {
      // For an Ozon supply without an act, nothing is opened.
      if (isForWildberries) open(strings.orders, getSupplyLabels({ supply_id, order_ids: left }), "download_wb_act");
      else if (act) open(strings.orders, getSupplyAct({ supply_id, act_id: act.id }), "download_ozon_act");
    },
  };
}

type Choice = [title: string, run: () => void];

function offer(choices: (Choice | false | undefined)[]) {
  // Absent choices must go before the titles are listed, because the callback's index is looked up
  // in this same array. An index outside it runs nothing.
  const offered = choices.filter((choice) => !!choice);
  ActionSheet.show({ options: offered.map(([title]) => title), callback: (index) => offered[index]?.[1]() });
}
