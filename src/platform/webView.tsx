import { applicationId } from "expo-application";
import Constants from "expo-constants";
import { type Ref, useImperativeHandle, useRef, useState } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { WebView as PhoneView } from "react-native-webview";
import { openUrl } from "./links";

export interface WebViewProps {
  /** The URL of a page, or the HTML of a page of our own, in which links do nothing by themselves. */
  source: { uri: string } | { html: string };
  /** For screen readers. */
  title: string;
  ref?: Ref<WebViewHandle>;
  userAgent?: string;
  /** Called with what the page sends by `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  onNavigate?: (page: PageState) => void;
  /**
   * Whether a URL may be loaded here. `page` is the URL of the main document, which differs from `url` for an iframe. Not
   * called for submitted forms, nor in the browser build. By default all web pages may be loaded.
   */
  follow?: (url: string, page?: string) => boolean;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** The page couldn't be loaded. */
  onError?: () => void;
  /** The server answered with an error status; its error page is shown. */
  onHttpError?: () => void;
  /** The system has ended the page's process to free memory. By default the page is loaded again. */
  onProcessGone?: () => void;
  /** The page is a video player, which may start by itself. */
  isPlayer?: boolean;
  style?: StyleProp<ViewStyle>;
}

export interface PageState {
  url: string;
  loading: boolean;
  canGoBack: boolean;
}

export interface WebViewHandle {
  goBack: () => void;
  clearCache: () => void;
}

/** A web page inside the app. */
export function WebView({
  ref,
  source,
  title,
  onMessage,
  onNavigate,
  follow = followOnWeb,
  onProcessGone,
  isPlayer,
  ...props
}: WebViewProps) {
  const view = useRef<PhoneView>(null);
  const [loads, setLoads] = useState(1);
  const restart = onProcessGone ?? (() => setLoads(loads + 1));
  const isOwnPage = "html" in source;
  useImperativeHandle(
    ref,
    () => ({ goBack: () => view.current?.goBack(), clearCache: () => view.current?.clearCache(true) }),
    [],
  );

  return (
    <PhoneView
      {...props}
      // Android can't reload a web view without a process: it has to be mounted again.
      key={loads}
      ref={view}
      source={source}
      accessibilityLabel={title}
      originWhitelist={["*"]}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={onNavigate}
      onContentProcessDidTerminate={restart}
      onRenderProcessGone={restart}
      // Links that ask for a new window open in this one.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={({ url, mainDocumentURL, navigationType }) =>
        navigationType === "formsubmit" || follow(url, mainDocumentURL)
      }
      {...(isPlayer && {
        // Video sites refuse to play without a referrer.
        source: { ...source, headers: { Referer: `https://${applicationId}` } },
        allowsInlineMediaPlayback: true,
        mediaPlaybackRequiresUserAction: false,
      })}
      {...(isOwnPage && {
        scrollEnabled: false,
        showsVerticalScrollIndicator: false,
        onShouldStartLoadWithRequest: ({ url }) => url.startsWith("about:"),
      })}
    />
  );
}

/** Links to phone numbers, e-mail and messengers open in other apps: in a web view they end in an error page. */
function followOnWeb(url: string): boolean {
  if (/^(https?|about|blob|data):/i.test(url)) return true;
  openUrl(url).catch(() => undefined);
  return false;
}

export const systemUserAgent = () => Constants.getWebViewUserAgentAsync();
