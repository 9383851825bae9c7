import { Fragment, useEffect } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { useDispatch } from "react-redux";
import { useNow, watchTime } from "@/core/hooks/useNow";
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
import { openWaitingNotice } from "./tappedNotices";
import { UnseenUntilChecked } from "./UnseenUntilChecked";
import { doWaiting } from "./whenUnlocked";

localizeMoment();

/** The navigators with everything that may lie above them; the lock above it all. */
export function App() {
  // It outlasts the sessions.
  const dispatch = useDispatch<AppDispatch>();
  const isCovered = useTypeSelector(isLocked);
  const isPresumed = useTypeSelector(({ loginData }) => loginData.isPresumed);
  const isEntering = useTypeSelector(({ loginData }) => loginData.isEntering);
  const isAuthenticated = useTypeSelector(({ loginData }) => loginData.isAuthenticated);
  const sessionNumber = useTypeSelector(({ loginData }) => loginData.sessionNumber);

  useEffect(() => {
    dispatch(increaseLounchCounter());
  }, [dispatch]);

  useEffect(() => dispatch(followUser()), [dispatch]);

  useEffect(watchTime, []);
  const day = useNow(today);
  useEffect(() => {
    dispatch(renewPeriods());
  }, [dispatch, day]);

  useEffect(() => {
    if (isAuthenticated) return dispatch(runSessionServices());
  }, [dispatch, isAuthenticated, sessionNumber]);

  useEffect(() => {
    if (isAuthenticated && !isEntering) dispatch(openWaitingNotice());
  }, [dispatch, isAuthenticated, isEntering]);

  useEffect(() => {
    if (isCovered) return;
    dispatch(reloadAfterAbsence());
    dispatch(doWaiting());
    presence.begin();
    return presence.end;
  }, [dispatch, isCovered]);

  return (
    <SafeAreaProvider>
      <OverlayHost>
        <ToastProvider isCovered={isCovered}>
          <OverlayHost>
            <UnseenUntilChecked>
              <AppNavigator />
            </UnseenUntilChecked>
            {!isPresumed && (
              // There before presses count, which rest for a moment when a screen appears.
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

/** A component of its own, so that their modules don't run before the first picture. */
const LateParts = ({ sessionNumber }: { sessionNumber: number }) => (
  <>
    <UpdateOffer />
    {/* Sheets end with the session that they belong to. */}
    <Fragment key={sessionNumber}>
      <Offers />
      <ActionSheetModal />
      <TooltipModal />
      <CropperModal />
      <VoiceToOgg />
    </Fragment>
  </>
);
