import { createRightSelector } from "@/core/session/rights";
import type { RootState } from "@/core/state";

const maySee = createRightSelector("products_cost_prices");
const mayEdit = createRightSelector("products_prices_and_variants_editing");

/** Whether the user can enter a cost price on a variant's screen. Others aren't asked for missing ones. */
export const maySetCostPrices = (state: RootState) => maySee(state) && mayEdit(state);
