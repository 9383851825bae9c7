import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import { showTempUrl, showTempUrlError } from "@/core/navigation/backOffice";
import { useBack } from "@/core/navigation/useBack";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { buildUrl, removeUrlParams } from "@/core/requests/addresses";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import type { RequestFailure } from "@/core/requests/requests";
import { selectCurrentAccount } from "@/core/session/accounts";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { device } from "@/platform/device";
import { type PageState, systemUserAgent, WebView, type WebViewHandle } from "@/platform/webView";
import { ActivityIndicatorCustom } from "../basics/ActivityIndicatorCustom";
import { ShadowLine } from "../header/ShadowLine";
import { MessageScreen } from "../lists/MessageScreen";
import { NoRows } from "../lists/PagedList";

interface Params {
  title?: string;
  /** A path on the store's admin host, or a whole address. */
  path: string;
  withHeaderShadow?: boolean;
  unmountedCallback?: () => void;
  navigationCallback?: (page: PageState) => void;
  /** Set by this screen, for the header's back button. */
  backFunc?: () => void;
}

declare module "@/core/navigation" {
  interface Routes {
    WebViewBo: Params;
  }
}

/** A page of the store's back office, signed in. */
export function WebViewBoScreen({ navigation, route }: ScreenProps<"WebViewBo">) {
  const { title = "", path, withHeaderShadow, navigationCallback, unmountedCallback } = route.params;
  const { startUrl, page, failure, fetching, setFetching, load, fail } = useSignedInPage(path);
  const [goesBackInside, setGoesBackInside] = useState(false);
  const webView = useRef<WebViewHandle>(null);

  const onNavigate = (state: PageState) => {
    navigationCallback?.(state);
    if (device.os === "android") setFetching(state.loading);
    setGoesBackInside(state.canGoBack && removeUrlParams(state.url) !== removeUrlParams(startUrl));
  };

  const onError = () => {
    // Without a page there is no history to go back through.
    setGoesBackInside(false);
    fail();
  };

  const restart = () => {
    setGoesBackInside(false);
    load();
  };

  const back = goesBackInside ? () => webView.current?.goBack() : undefined;
  useBack(back);
  useHeaderParams(navigation, { backFunc: back });

  useEffect(() => {
    if (page && device.os === "android") webView.current?.clearCache();
  }, [page]);

  const onUnmount = useStableCallback(unmountedCallback);
  useEffect(() => () => onUnmount(), []);

  return (
    <View style={styles.screen}>
      {withHeaderShadow && <ShadowLine />}
      <ActivityIndicatorCustom fetching={fetching} />
      {failure && (
        <MessageScreen>
          <NoRows list={{ failure, refreshing: fetching, refresh: load }} empty={{}} />
        </MessageScreen>
      )}
      {page && (
        <WebView
          ref={webView}
          source={{ uri: page.url }}
          userAgent={page.userAgent}
          title={title}
          onNavigate={onNavigate}
          onLoadStart={() => setFetching(true)}
          onLoadEnd={() => setFetching(false)}
          onError={onError}
          onHttpError={() => setGoesBackInside(false)}
          onProcessGone={restart}
          style={styles.screen}
        />
      )}
    </View>
  );
}

interface Page {
  url: string;
  userAgent: string;
}

/** Asks for an address that opens the page with the user signed in. It works once, so that a retry needs a new one. */
function useSignedInPage(path?: string) {
  const dispatch = useAppDispatch();
  const account = useTypeSelector(selectCurrentAccount);
  const [startUrl] = useState(() => buildUrl(account?.main_host_protocol ?? "", account?.main_host ?? "", path));
  const [{ page, failure }, setResult] = useState<{ page?: Page; failure?: ListFailure }>({});
  const [fetching, setFetching] = useState(true);

  const load = () => {
    setResult({});
    setFetching(true);
    // The web view would load the page again if its user agent came later.
    Promise.all([dispatch(showTempUrl(startUrl)), nameOfWebView()]).then(
      ([{ url }, userAgent]) => setResult({ page: { url, userAgent } }),
      (error: RequestFailure) => {
        setFetching(false);
        setResult({ failure: reasonOf(error) });
        showTempUrlError(error);
      },
    );
  };
  useEffect(load, []);

  const fail = () => {
    setFetching(false);
    setResult({ failure: "offline" });
  };

  return { startUrl, page, failure, fetching, setFetching, load, fail };
}

const nameOfWebView = () =>
  systemUserAgent().then(
    (system) => `tarvelo-app / ${system}`,
    () => "tarvelo-app",
  );

const styles = StyleSheet.create({ screen: { flex: 1 } });
