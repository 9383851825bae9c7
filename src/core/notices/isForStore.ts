import type { Notice } from "@/platform/notices";
import type { RootState } from "../state";

/** Ids count in their store only. What names none is for all. */
export const isForStore = ({ account_id }: Notice["data"], { loginData }: RootState) =>
  !account_id || Number(account_id) === loginData.currentAccountId;
