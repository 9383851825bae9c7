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

/** The sheets that the app opens by itself. */
export function Offers() {
  useEffect(() => void attemptLater(offerUpdate), []);

  return (
    <>
      <EnableCodeAuthModal ref={installCode} />
      <UpdateAppModal ref={updateApp} />
      <RateModal ref={rate} />
    </>
  );
}

/** After a sign-in: asks for an opinion at every 30th start, and advises an entry code three times in all. */
export const makeOffers = (): CompoundAction => (dispatch, getState) => {
  const state = getState();
  const { displayRate, lounchCounter, enableCodeAuthCounter, entranceByCode } = state.localSettings;
  if (displayRate && lounchCounter % 30 === 0) setTimeout(() => rate.current?.show(), 1000);
  if (enableCodeAuthCounter <= 2 && !entranceByCode && selectCurrentAccount(state)?.account_activated) {
    installCode.current?.show();
    dispatch(increaseEnableCodeAuthCounter());
  }
};

async function offerUpdate() {
  const { isNeeded, ...update } = await appVersion.check();
  if (isNeeded) updateApp.current?.show(update);
}
