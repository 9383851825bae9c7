import { createRef, useEffect } from "react";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { appVersion } from "@/platform/appVersion";
import { attemptLater } from "@/platform/attempt";
import { EnableCodeAuthModal } from "@/screens/account/modals/EnableCodeAuthModal";
import { RateModal } from "@/screens/account/modals/RateModal";
import { type AppUpdate, UpdateAppModal } from "@/screens/account/modals/UpdateAppModal";
import { installCode, makeOffers, rate } from "./makeOffers";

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
