import { createRef } from "react";
import { selectCurrentAccount } from "@/core/session/accounts";
import { increaseEnableCodeAuthCounter } from "@/core/session/localSettings";
import type { CompoundAction } from "@/core/state";
import type { SheetHandle } from "@/kit/sheets/withAnimation";

export const installCode = createRef<SheetHandle<undefined>>();
export const rate = createRef<SheetHandle<undefined>>();

/**
 * Suggests an entry code three times in all, and asks for a rating at every 30th start, as soon as the first screen has
 * rendered. Returns what cancels this.
 */
export const makeOffers = (): CompoundAction<() => void> => (dispatch, getState) => {
  const timer = setTimeout(() => {
    const state = getState();
    const { displayRate, lounchCounter, enableCodeAuthCounter, entranceByCode } = state.localSettings;
    if (enableCodeAuthCounter <= 2 && !entranceByCode && selectCurrentAccount(state)?.account_activated) {
      installCode.current?.show();
      dispatch(increaseEnableCodeAuthCounter());
    }
    if (displayRate && lounchCounter % 30 === 0) rate.current?.show();
  }, 1000);
  return () => clearTimeout(timer);
};
