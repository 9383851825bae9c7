/** The marketplace that a supply goes to. */
export const SupplyType = { OZON: "OzonSupply", WB: "Wildberries::Supply" } as const;
export type SupplyType = (typeof SupplyType)[keyof typeof SupplyType];
