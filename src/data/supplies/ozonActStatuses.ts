/** In any other state Ozon is still generating the act. */
export const OzonActFinalStatuses = {
  READY: "ready",
  FORMED: "FORMED",
  CANCELLED: "cancelled",
  ERROR: "error",
  UNKNOWN_ERROR: "UNKNOWN_ERROR",
} as const;
export type OzonActFinalStatuses = (typeof OzonActFinalStatuses)[keyof typeof OzonActFinalStatuses];
