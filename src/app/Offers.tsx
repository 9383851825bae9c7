import { createRef, useEffect } from "react";
import { selectCurrentAccount } from "@/core/accounts";
import { increaseEnableCodeAuthCounter } from "@/core/localSettings";
import type { CompoundAction } from "@/core/state";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { appVersion } from "@/platform/appVersion";
import { attemptLater } from "@/platform/attempt";
import { EnableCodeAuthModal } from "@/screens/account/modals/EnableCodeAuthModal";
import { RateModal } from "@/screens/account/modals/RateModal";
import { type AppUpdate, UpdateAppModal } from "@/screens/account/modals/UpdateAppModal";

const installCode = createRef<SheetHandle<undefined>>();
const updateApp = createRef<SheetHandle<AppUpdate>>();
const rate = createRef<SheetHandle<undefined>>();

/** The sheets that open by themselves in a session. */
export function Offers() {
  return (
    <>
      <EnableCodeAuthModal ref={installCode} />
      <RateModal ref={rate} />
    </>
  );
}

/** After a sign-in: asks for an opinion at every 30th start, and advises an entry code three times in all. Gives what stops it. */
export const makeOffers = (): CompoundAction<() => void> => (dispatch, getState) => {
  const state = getState();
  const { displayRate, lounchCounter, enableCodeAuthCounter, entranceByCode } = state.localSettings;
  const asksToRate = displayRate && lounchCounter % 30 === 0;
  const timer = asksToRate ? setTimeout(() => rate.current?.show(), 1000) : undefined;
  if (enableCodeAuthCounter <= 2 && !entranceByCode && selectCurrentAccount(state)?.account_activated) {
    installCode.current?.show();
    dispatch(increaseEnableCodeAuthCounter());
  }
  return () => clearTimeout(timer);
};

/** Offers a newer version at the start of the app, signed in or not. */
export function UpdateOffer() {
  useEffect(() => {
    attemptLater(async () => {
      const { isNeeded, ...update } = await appVersion.check();
      if (isNeeded) updateApp.current?.show(update);
    });
  }, []);
  return <UpdateAppModal ref={updateApp} />;
}
