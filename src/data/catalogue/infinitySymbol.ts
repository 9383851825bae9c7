/** Stands for a stock that is not counted. */
export const INFINITY_SYMBOL = "∞";
