/** An act in any other state is still being prepared. */
export const OzonActFinalStatuses = {
  READY: "ready",
  FORMED: "FORMED",
  CANCELLED: "cancelled",
  ERROR: "error",
  UNKNOWN_ERROR: "UNKNOWN_ERROR",
} as const;
export type OzonActFinalStatuses = (typeof OzonActFinalStatuses)[keyof typeof OzonActFinalStatuses];
