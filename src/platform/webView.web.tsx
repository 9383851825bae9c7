import { type CSSProperties, useEffect, useImperativeHandle, useLayoutEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import type { WebViewProps } from "./webView";

/** An iframe. The URLs that a page of another origin opens can't be seen here. */
export function WebView({
  ref,
  source,
  title,
  onMessage,
  onNavigate,
  onLoadStart,
  onLoadEnd,
  isPlayer,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const isOwnPage = "html" in source;
  const address = isOwnPage ? "about:srcdoc" : source.uri;

  useImperativeHandle(ref, () => ({ goBack: () => {}, clearCache: () => {} }), []);
  useMessages(frame, onMessage);
  useEffect(() => onLoadStart?.(), [address]);

  return (
    <iframe
      ref={frame}
      title={title}
      {...(isOwnPage ? { srcDoc: withPhoneBridge(source.html) } : { src: source.uri })}
      // No `allow-same-origin` for our own page, so that it can't read the session. No page may navigate the app's window.
      sandbox={isOwnPage ? "allow-scripts" : "allow-scripts allow-same-origin allow-forms allow-popups allow-downloads"}
      allow={isPlayer ? "autoplay; fullscreen" : undefined}
      onLoad={() => {
        onLoadEnd?.();
        onNavigate?.({ url: address, loading: false, canGoBack: false });
      }}
      style={{
        ...(isOwnPage ? frameStyle : foreignFrameStyle),
        ...(StyleSheet.flatten(style) as CSSProperties),
      }}
    />
  );
}

const frameStyle = { border: 0, width: "100%", height: "100%" };
const foreignFrameStyle = { ...frameStyle, background: "white" };

export const systemUserAgent = async () => navigator.userAgent;

function useMessages(frame: { current: HTMLIFrameElement | null }, onMessage: WebViewProps["onMessage"]) {
  // A layout effect, to listen before the page can send anything.
  useLayoutEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === "string") onMessage?.(data);
    };
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, [onMessage]);
}

/** Adds what phones provide: `ReactNativeWebView.postMessage`, and the scale in the page's viewport tag. */
function withPhoneBridge(html: string): string {
  const scale = /initial-scale=([\d.]+)/.exec(html)?.[1] ?? 1;
  const bridge = `<script>ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") }</script>`;
  return html.replace("<head>", `<head>${bridge}<style>html { zoom: ${scale} }</style>`);
}
