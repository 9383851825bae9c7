/** Shown for an unlimited stock. */
export const INFINITY_SYMBOL = "∞";
