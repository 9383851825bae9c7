import { useEffect } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { increaseLounchCounter } from "@/core/localSettings";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { CropperModal } from "@/kit/media/CropperModal";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import { ActionSheetModal, ToastProvider, TooltipModal } from "@/kit/uiKitIndex";
import { localizeMoment } from "@/texts/format";
import { AppNavigator } from "./navigation/AppNavigator";
import { Offers } from "./Offers";
import { runSessionServices } from "./sessionServices";
import { followSignInLinks } from "./signInLinks";

localizeMoment();

/** The navigators with everything that may lie above them. */
export function App() {
  const dispatch = useAppDispatch();
  const isAuthenticated = useTypeSelector((state) => state.loginData.isAuthenticated);

  useEffect(() => {
    dispatch(increaseLounchCounter());
  }, [dispatch]);

  useEffect(() => dispatch(followSignInLinks()), [dispatch]);

  useEffect(() => {
    if (isAuthenticated) return dispatch(runSessionServices());
  }, [dispatch, isAuthenticated]);

  return (
    <SafeAreaProvider>
      <ToastProvider>
        <OverlayHost>
          <AppNavigator />
          <Offers />
          <ActionSheetModal />
          <TooltipModal />
          <CropperModal />
        </OverlayHost>
      </ToastProvider>
    </SafeAreaProvider>
  );
}
