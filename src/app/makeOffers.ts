import { createRef } from "react";
import { selectCurrentAccount } from "@/core/session/accounts";
import { increaseEnableCodeAuthCounter } from "@/core/session/localSettings";
import type { CompoundAction } from "@/core/state";
import type { SheetHandle } from "@/kit/sheets/withAnimation";

export const installCode = createRef<SheetHandle<undefined>>();
export const rate = createRef<SheetHandle<undefined>>();

/** Asks for a rating at every 30th start, and suggests an entry code three times in all. Returns what cancels this. */
export const makeOffers = (): CompoundAction<() => void> => (dispatch, getState) => {
  const state = getState();
  const { displayRate, lounchCounter, enableCodeAuthCounter, entranceByCode } = state.localSettings;
  const asksToRate = displayRate && lounchCounter % 30 === 0;
  const timer = asksToRate ? setTimeout(() => rate.current?.show(), 1000) : undefined;
  if (
    installCode.current &&
    enableCodeAuthCounter <= 2 &&
    !entranceByCode &&
    selectCurrentAccount(state)?.account_activated
  ) {
    installCode.current.show();
    dispatch(increaseEnableCodeAuthCounter());
  }
  return () => clearTimeout(timer);
};
