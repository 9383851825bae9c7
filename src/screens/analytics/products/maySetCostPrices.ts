import { createRightSelector } from "@/core/session/rights";
import type { RootState } from "@/core/state";

const maySee = createRightSelector("products_cost_prices");
const mayEdit = createRightSelector("products_prices_and_variants_editing");

/** Nobody else is asked for cost prices: a variant's card has no place for them. */
export const maySetCostPrices = (state: RootState) => maySee(state) && mayEdit(state);
