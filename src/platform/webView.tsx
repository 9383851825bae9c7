import { applicationId } from "expo-application";
import Constants from "expo-constants";
import { type Ref, useImperativeHandle, useRef } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { WebView as PhoneView } from "react-native-webview";
import { openUrl } from "./links";

export interface WebViewProps {
  /** The address of a page, or a whole page of our own. The latter leads nowhere by itself. */
  source: { uri: string } | { html: string };
  /** What screen readers call it. */
  title: string;
  ref?: Ref<WebViewHandle>;
  userAgent?: string;
  /** Gets what our own page sends by `ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  onNavigate?: (page: PageState) => void;
  /**
   * Whether an address may open here; `page` is the one that the view would show, and differs for a frame inside it. Forms
   * may be sent anywhere. A browser doesn't ask. Without it the whole web may.
   */
  follow?: (url: string, page?: string) => boolean;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** The page could not be reached. */
  onError?: () => void;
  /** The server answered with an error, which the page shows. */
  onHttpError?: () => void;
  /** The page is a player, whose video begins by itself. */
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
  isPlayer,
  ...props
}: WebViewProps) {
  const view = useRef<PhoneView>(null);
  const isOwnPage = "html" in source;
  useImperativeHandle(
    ref,
    () => ({ goBack: () => view.current?.goBack(), clearCache: () => view.current?.clearCache(true) }),
    [],
  );

  return (
    <PhoneView
      {...props}
      ref={view}
      source={source}
      accessibilityLabel={title}
      originWhitelist={["*"]}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onNavigationStateChange={onNavigate}
      // Pages that ask for a window of their own stay in this one.
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={({ url, mainDocumentURL, navigationType }) =>
        navigationType === "formsubmit" || follow(url, mainDocumentURL)
      }
      {...(isPlayer && {
        // Video sites play only for those who say who they are.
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

/** Phone numbers, mails and messengers are for other apps: here the page would give way to an error. */
function followOnWeb(url: string): boolean {
  if (/^(https?|about|blob|data):/i.test(url)) return true;
  openUrl(url).catch(() => undefined);
  return false;
}

/** How the phone's web view names itself to servers. */
export const systemUserAgent = () => Constants.getWebViewUserAgentAsync();
