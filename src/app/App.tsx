/*
 * Mounts the whole interface and ties long-running work to the login and lock state in the store.
 * Effects that depend on single flags start work through `dispatch`, and several return a cleanup
 * that stops it, so a change of session or lock restarts only what depends on it. The same flags
 * shape the tree: the late parts wait until the login is no longer presumed, and the loader shows
 * while a session is being entered.
 */
import { Fragment, useEffect } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { useDispatch } from "react-redux";
import { useNow, watchTime } from "@/core/hooks/useNow";
import { isChangingSession } from "@/core/session/enterStore";
import { increaseLounchCounter, isLocked } from "@/core/session/localSettings";
import { type AppDispatch, useTypeSelector } from "@/core/state";
import { renewPeriods } from "@/data/filters/filters";
import { today } from "@/data/filters/period";
import { FurtherDown } from "@/kit/basics/FurtherDown";
import { CropperModal } from "@/kit/media/CropperModal";
import { LoaderOverlay } from "@/kit/overlays/LoaderOverlay";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import { ToastProvider } from "@/kit/overlays/ToastProvider";
import { ActionSheetModal } from "@/kit/sheets/ActionSheetModal";
import { TooltipModal } from "@/kit/sheets/TooltipModal";
import { presence } from "@/platform/presence";
import { VoiceToOgg } from "@/platform/VoiceToOgg";
import { Lock } from "@/screens/account/Lock";
import { localizeMoment } from "@/texts/format";
import { reloadAfterAbsence } from "./absence";
import { followUser } from "./followUser";
import { AppNavigator } from "./navigation/AppNavigator";
import { Offers, UpdateOffer } from "./Offers";
import { runSessionServices } from "./sessionServices";
import { UnseenUntilChecked } from "./UnseenUntilChecked";
import { doWaiting } from "./whenUnlocked";

// Runs when the module loads, so before the first render.
localizeMoment();

/** The navigators, the overlays above them, and the lock above everything. */
export function App() {
  // Not `useAppDispatch`: this component outlives any session.
  const dispatch = useDispatch<AppDispatch>();
  const isCovered = useTypeSelector(isLocked);
  const isPresumed = useTypeSelector(({ loginData }) => loginData.isPresumed);
  const isEntering = useTypeSelector(({ loginData }) => loginData.isEntering);
  const isAuthenticated = useTypeSelector(({ loginData }) => loginData.isAuthenticated);
  const isChanging = useTypeSelector(isChangingSession);
  const sessionNumber = useTypeSelector(({ loginData }) => loginData.sessionNumber);

  useEffect(() => {
    dispatch(increaseLounchCounter());
  }, [dispatch]);

  // What the dispatch returns becomes the cleanup of the effect.
  useEffect(() => dispatch(followUser()), [dispatch]);

  useEffect(watchTime, []);
  // Used only as a dependency: when the day changes, the effect below renews the periods.
  const day = useNow(today);
  useEffect(() => {
    dispatch(renewPeriods());
  }, [dispatch, day]);

  useEffect(() => {
    // `sessionNumber` is among the dependencies because one session may follow another while
    // `isAuthenticated` stays true. React then runs the old cleanup before the services start
    // again.
    if (isAuthenticated) return dispatch(runSessionServices());
  }, [dispatch, isAuthenticated, sessionNumber]);

  useEffect(() => {
    // Nothing starts under the lock. When the lock closes again, the cleanup ends the presence,
    // and unlocking runs all of this anew.
    if (isCovered) return;
    dispatch(reloadAfterAbsence());
    presence.begin();
    return presence.end;
  }, [dispatch, isCovered]);

  useEffect(() => {
    // The effect reads none of its dependencies: each is there so that a change of it gives the
    // waiting work another chance. As the last effect it runs after those above when one render
    // triggers several.
    dispatch(doWaiting());
  }, [dispatch, isCovered, isPresumed, isAuthenticated, isChanging, sessionNumber]);

  // Later siblings lie over earlier ones, so `Lock` comes after the toasts and the inner overlay
  // host, and covers both.
  return (
    <SafeAreaProvider>
      <OverlayHost>
        <ToastProvider isCovered={isCovered}>
          <OverlayHost>
            <UnseenUntilChecked>
              <AppNavigator />
            </UnseenUntilChecked>
            {!isPresumed && (
              // Presses are ignored for a moment after a screen appears: these parts are ready by then.
              <FurtherDown delay={200}>
                <LateParts sessionNumber={sessionNumber} />
              </FurtherDown>
            )}
            <LoaderOverlay opened={isEntering} />
          </OverlayHost>
        </ToastProvider>
        <Lock />
      </OverlayHost>
    </SafeAreaProvider>
  );
}

/** A component of its own, so that these modules load only after the first render. */
const LateParts = ({ sessionNumber }: { sessionNumber: number }) => (
  <>
    <UpdateOffer />
    {/* The key closes open sheets at the end of a session. */}
    <Fragment key={sessionNumber}>
      <Offers />
      <ActionSheetModal />
      <TooltipModal />
      <CropperModal />
      <VoiceToOgg />
    </Fragment>
  </>
);
