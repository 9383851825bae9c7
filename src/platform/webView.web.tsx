import { type CSSProperties, useEffect, useImperativeHandle, useLayoutEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import type { WebViewProps } from "./webView";

/** A frame: it shows the page, but a foreign page does not let us see where its links lead. */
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
      // Without an origin of its own, our page can't read the session. Foreign pages may not take over the window.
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
  // Before the page can send anything.
  useLayoutEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === "string") onMessage?.(data);
    };
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, [onMessage]);
}

/** What a phone gives the page: a way to send messages, and the scale that its viewport asks for. */
function withPhoneBridge(html: string): string {
  const scale = /initial-scale=([\d.]+)/.exec(html)?.[1] ?? 1;
  const bridge = `<script>ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") }</script>`;
  return html.replace("<head>", `<head>${bridge}<style>html { zoom: ${scale} }</style>`);
}
