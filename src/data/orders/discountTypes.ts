export const TYPE_PERCENT = 1;
/** A fixed amount. */
export const TYPE_UNIT = 2;
