import { createRef, useEffect } from "react";
import { selectCurrentAccount } from "@/core/session/accounts";
import { increaseEnableCodeAuthCounter } from "@/core/session/localSettings";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { appVersion } from "@/platform/appVersion";
import { attemptLater } from "@/platform/attempt";
import { EnableCodeAuthModal } from "@/screens/account/modals/EnableCodeAuthModal";
import { RateModal } from "@/screens/account/modals/RateModal";
import { type AppUpdate, UpdateAppModal } from "@/screens/account/modals/UpdateAppModal";

const installCode = createRef<SheetHandle<undefined>>();
const rate = createRef<SheetHandle<undefined>>();
const updateApp = createRef<SheetHandle<AppUpdate>>();

/** The sheets that open by themselves after a sign-in. */
export function Offers() {
  const dispatch = useAppDispatch();
  const isAuthenticated = useTypeSelector(({ loginData }) => loginData.isAuthenticated);
  useEffect(() => {
    if (isAuthenticated) return dispatch(makeOffers());
  }, [isAuthenticated]);
  return (
    <>
      <EnableCodeAuthModal ref={installCode} />
      <RateModal ref={rate} />
    </>
  );
}

/**
 * Suggests an entry code three times in all, and asks for a rating at every 30th start, as soon as the first screen has
 * rendered. Returns what cancels this.
 */
const makeOffers = (): CompoundAction<() => void> => (dispatch, getState) => {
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
