import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { getAccount } from "@/core/accountRequests";
import { FORBIDDEN, UNAUTHORIZED } from "@/core/httpStatus";
import type { ScreenProps } from "@/core/navigation";
import type { RequestFailure } from "@/core/requests";
import { checkAuthorizationFailure, checkAuthorizationStarted, checkAuthorizationSuccess } from "@/core/session";
import { loginByQrCode } from "@/core/signIn";
import { type AppDispatch, useAppDispatch, useTypeSelector } from "@/core/state";
import { FooterActivityIndicatorCustom } from "@/kit/sharedComponentsIndex";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    Auth: { oneTimeToken?: string };
  }
}

/** Proves the stored session, after turning a one-time token into one if it was given any. */
export function AuthLoadingScreen({ navigation, route }: ScreenProps<"Auth">) {
  const dispatch = useAppDispatch();
  const hasStore = useTypeSelector((state) => state.loginData.currentAccountId !== undefined);
  const { oneTimeToken } = route.params;
  const isRunning = useRef(false);

  useEffect(() => {
    if (isRunning.current) return;
    if (!hasStore && !oneTimeToken) {
      navigation.replace("Main");
      return;
    }
    isRunning.current = true;
    signIn(dispatch, oneTimeToken).then((isSignedIn) => {
      isRunning.current = false;
      if (!isSignedIn) navigation.replace("Main");
    });
  }, [dispatch, navigation, hasStore, oneTimeToken]);

  return (
    <View style={styles.screen}>
      <FooterActivityIndicatorCustom fetching />
    </View>
  );
}

async function signIn(dispatch: AppDispatch, oneTimeToken?: string): Promise<boolean> {
  if (oneTimeToken) {
    try {
      await dispatch(loginByQrCode({ one_time_token: oneTimeToken }));
    } catch (error) {
      const { response } = error as RequestFailure;
      // Without an answer the user has already been told that there is no connection.
      if (response) {
        Toast.showError(response.status === UNAUTHORIZED ? strings.showTempUrlNoAccess : strings.errors.unknownError);
      }
      return false;
    }
  }
  dispatch(checkAuthorizationStarted());
  try {
    await dispatch(getAccount());
    dispatch(checkAuthorizationSuccess());
    return true;
  } catch (error) {
    const status = (error as RequestFailure).response?.status;
    // A bad connection proves nothing: the next start, or a choice on the welcome screen, checks again.
    if (status === UNAUTHORIZED || status === FORBIDDEN) dispatch(checkAuthorizationFailure());
    return false;
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "flex-end", paddingBottom: 64 },
});
