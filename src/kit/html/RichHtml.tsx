import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { selectSiteUrl } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { WebView } from "@/platform/webView";
import { htmlPage, LINK_MESSAGE } from "./htmlPage";
import { useWebTextSize } from "./useWebTextSize";

interface RichHtmlProps {
  /** May come from anywhere: it is sanitized. */
  html: string;
  /** The name for screen readers. */
  title: string;
  /** Gets the absolute URL of a pressed link. Without it, touches go to the views around the page. */
  onLinkPress?: (href: string) => void;
}

/** HTML with tables, colours and pictures, in a web view as high as its content. Plain notices use `HtmlText`. */
export function RichHtml({ html, title, onLinkPress }: RichHtmlProps) {
  const textSize = useWebTextSize(15);
  const base = useTypeSelector(selectSiteUrl);
  const [height, setHeight] = useState(heights.get(html) ?? 1);

  const read = (message: string) => {
    if (message.startsWith(LINK_MESSAGE)) onLinkPress?.(message.slice(LINK_MESSAGE.length));
    else if (Number(message) > 0) {
      heights.set(html, Number(message));
      setHeight(Number(message));
    }
  };
  const page = htmlPage(html, { base, textSize });

  return (
    <View style={[{ height }, !onLinkPress && styles.untouched]}>
      <WebView source={{ html: page }} title={title} onMessage={read} style={styles.page} />
    </View>
  );
}

/** The last height of each text: rendered again, it starts with that, so that nothing jumps. */
const heights = new Map<string, number>();

const styles = StyleSheet.create({
  untouched: { pointerEvents: "none" },
  page: { backgroundColor: "transparent" },
});
