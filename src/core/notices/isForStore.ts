import type { Notice } from "@/platform/notices";
import type { RootState } from "../state";

/** Record ids are unique only within a store. A notification without a store is for all stores. */
export const isForStore = ({ account_id }: Notice["data"], { loginData }: RootState) =>
  !account_id || Number(account_id) === loginData.currentAccountId;
