import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { SalesChannel } from "@/core/dictionaries";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";
import type { CompoundAction, RootState } from "@/core/state";
import { isInStep, takeStep } from "@/core/work";
import { createRecords, type RecordsState } from "../lists/records";
import type { Decimal, Order } from "../orders/order";
import { SupplyStatuses } from "./supplyStatuses";

/** A batch of orders that is handed over to a marketplace on one day. */
export interface Supply {
  id: number;
  number: number | string;
  /** One of `SupplyStatuses`; any other counts as shipped. */
  status: string;
  /** One of `SupplyType`. */
  mirror_supply_type: string;
  created_at: string;
  /** The day of the handover, with or without a time. */
  deliver_at: string | null;
  sum: Decimal;
  orders_count: number;
  sales_channel_id: SalesChannel["id"];
  has_canceled_orders: boolean;
  order_ids_cache: Order["id"][];
  /** Ozon's shipment act; a status outside `OzonActFinalStatuses` means that Ozon is still generating it. */
  act: { id: number; status?: string | null } | null;
}

/** The URL of a generated PDF. */
export interface DocumentAddress {
  url: string;
}

export type AttachableTo = { supply_id: Supply["id"] } | { sales_channel_id: SalesChannel["id"] };

type SupplyOrders = { supply_id: Supply["id"]; order_ids: Order["id"][] };

export const [getSupplies, getSuppliesThunk] = createThunk<Query & { page: number }, Supply[]>(
  "index/supplies",
  (query) => ({ url: "~mobile/supplies.json", about: "supplies", params: query }),
  asList,
);

/** A channel's supplies that still take orders. */
export const [getOpenSupplies, getOpenSuppliesThunk] = createThunk<
  Query & { page: number; sales_channel_id: SalesChannel["id"] },
  Supply[]
>(
  "open/supplies",
  (query) => ({
    url: "~mobile/supplies.json",
    about: "supplies",
    params: { ...query, supply_statuses: [SupplyStatuses.NEW] },
  }),
  asList,
);

export const [getSupply, getSupplyThunk] = createThunk<Supply["id"], Supply>("show/supplies", (id) => ({
  url: `~mobile/supplies/${id}.json`,
  about: `supplies/${id}`,
}));

export const [getSupplyOrders, getSupplyOrdersThunk] = createThunk<Supply["id"], Order[]>(
  "orders/supplies",
  (id) => ({
    url: `~mobile/supplies/${id}/orders.json`,
    about: `supplies/${id}`,
  }),
  asList,
);

/** The orders that can be put into a supply, or into a new one. `attachableOrdersSelector` reads them. */
export const [getAttachableOrders, getAttachableOrdersThunk] = createThunk<AttachableTo, Order[]>(
  "attachable_orders/supplies",
  (query) => ({ url: "~mobile/supplies/attachable_orders.json", params: query }),
  asList,
);

export const [createSupply, createSupplyThunk] = createThunk<
  { order_ids: Order["id"][]; sales_channel_id: SalesChannel["id"] },
  Supply
>("create/supplies", (query) => ({ url: "~mobile/supplies.json", about: "supplies", method: "POST", params: query }));

export const [attachOrders, attachOrdersThunk] = createThunk<SupplyOrders, Supply>(
  "attach_orders/supplies",
  changeWithOrders("attach_orders"),
);

/** Tells the marketplace that the orders are packed and labelled. */
export const [approveSupply, approveSupplyThunk] = createThunk<SupplyOrders, Supply>(
  "approve/supplies",
  changeWithOrders("approve"),
);

export const [cancelOrders, cancelOrdersThunk] = createThunk<SupplyOrders>(
  "cancel_orders/supplies",
  changeWithOrders("cancel_orders"),
);

export const [getProductsSelectionScheet, getProductsSelectionScheetThunk] = createThunk<Supply["id"], DocumentAddress>(
  "products_selection_sheet/supplies",
  (id) => ({ url: `~mobile/supplies/${id}/products_selection_sheet.json` }),
);

export const [getOrdersSelectionSheet, getOrdersSelectionSheetThunk] = createThunk<Supply["id"], DocumentAddress>(
  "orders_selection_sheet/supplies",
  (id) => ({ url: `~mobile/supplies/${id}/orders_selection_sheet.json` }),
);

export const [getOrdersLabels, getOrdersLabelsThunk] = createThunk<SupplyOrders, DocumentAddress>(
  "orders_labels/supplies",
  documentOfOrders("orders_labels"),
);

export const [getProductsLabels, getProductsLabelsThunk] = createThunk<SupplyOrders, DocumentAddress>(
  "products_labels/supplies",
  documentOfOrders("products_labels"),
);

/** The barcode of a Wildberries supply itself. */
export const [getSupplyLabels, getSupplyLabelsThunk] = createThunk<SupplyOrders, DocumentAddress>(
  "supply_labels/supplies",
  documentOfOrders("supply_labels"),
);

/** Asks Ozon to generate the shipment act, which takes a while. */
export const [createSupplyAct, createSupplyActThunk] = createThunk<Supply["id"]>("shipment_acts/supplies", (id) => ({
  url: `~mobile/supplies/${id}/shipment_acts.json`,
  about: `supplies/${id}`,
  method: "POST",
}));

export const [getSupplyAct, getSupplyActThunk] = createThunk<
  { supply_id: Supply["id"]; act_id: number },
  DocumentAddress
>("shipment_act/supplies", ({ supply_id, act_id }) => ({
  url: `~mobile/supplies/${supply_id}/shipment_act/${act_id}.json`,
}));

interface SuppliesState extends RecordsState<Supply> {
  /** Supplies whose reload after a step has failed, and why. */
  stale: Partial<Record<Supply["id"], ListFailure>>;
}

declare module "@/core/state" {
  interface RootState {
    supplies: SuppliesState;
  }
}

const records = createRecords<Supply>("supplies", (state) => state.supplies, {
  rechecks: true,
  sortedBy: "sort_by",
  filteredBy: "status",
});
const openIn = (channelId: SalesChannel["id"]) => `open in ${channelId}`;

export const {
  reducer: supplies,
  actions: { noteStale },
} = createSlice({
  name: "supplies",
  initialState: (): SuppliesState => ({ ...records.initialState(), stale: {} }),
  reducers: {
    noteStale: ({ stale }, { payload: { id, reason } }: PayloadAction<{ id: Supply["id"]; reason?: ListFailure }>) => {
      stale[id] = reason;
    },
  },
  extraReducers: (builder) => {
    records.follow(builder, {
      pages: getSuppliesThunk,
      opened: getSupplyThunk,
      created: createSupplyThunk,
      changed: [attachOrdersThunk, approveSupplyThunk],
    });
    records.followList(builder, getOpenSuppliesThunk, ({ sales_channel_id }) => openIn(sales_channel_id));
  },
});

export const suppliesList = records.paged({
  filter: ({ filters }) => filters.supplies,
  load: (page, filter) => getSupplies({ page, ...filter }),
});

/** Sorted like `suppliesList`, but a separate list: choosing a supply for an order leaves the other as it is. */
export const openSupplies = (channelId: SalesChannel["id"]) =>
  records.paged({
    list: openIn(channelId),
    filter: ({ filters }) => filters.supplies,
    load: (page, { sort_by, sort_order }) =>
      getOpenSupplies({ page, sales_channel_id: channelId, sort_by, sort_order }),
  });

/** Loads a supply with its orders, and fails if either fails: the next step depends on both. */
const loadWhole =
  (id: Supply["id"]): CompoundAction<Promise<Supply>> =>
  async (dispatch) => {
    const [supply] = await Promise.all([dispatch(getSupply(id)), dispatch(getSupplyOrders(id))]);
    dispatch(noteStale({ id }));
    return supply;
  };

export const supplyRecord = records.single(loadWhole);

/** Whether a step is running, or the reload after it has failed. */
export function stepSelector(state: RootState, id: Supply["id"]): "running" | "stale" | undefined {
  if (isInStep(state, `supplies/${id}`)) return "running";
  return state.supplies.stale[id] ? "stale" : undefined;
}

interface SupplyStep {
  /** Milliseconds between the answer and the reload: marketplaces take a while to apply a change. */
  pause?: number;
  /** Orders that are being put into the supply, and can be put into no other meanwhile. */
  joining?: Order["id"][];
}

/** Sends a change that can't be undone, then reloads the supply. Returns true, or undefined if another step is running. */
export const takeSupplyStep = (
  id: Supply["id"],
  request: CompoundAction<Promise<unknown>>,
  { pause = 5000, joining = [] }: SupplyStep = {},
) =>
  takeStep([`supplies/${id}`, ...joining.map((order) => `orders/${order}`)], async (dispatch) => {
    try {
      await dispatch(request);
      await new Promise((resolve) => setTimeout(resolve, pause));
      return true;
    } finally {
      // Also after a failure: if the answer was lost, the change may have been made.
      await dispatch(loadWhole(id)).catch((failure) => dispatch(noteStale({ id, reason: reasonOf(failure) })));
    }
  });

/** The server takes the ids from the query, not from the body. */
function changeWithOrders(change: string) {
  return ({ supply_id, order_ids }: SupplyOrders) => ({
    url: `~mobile/supplies/${supply_id}/${change}.json`,
    about: `supplies/${supply_id}`,
    method: "PATCH" as const,
    params: { order_ids },
  });
}

function documentOfOrders(document: string) {
  return ({ supply_id, order_ids }: SupplyOrders) => ({
    url: `~mobile/supplies/${supply_id}/${document}.json`,
    params: { order_ids },
  });
}
