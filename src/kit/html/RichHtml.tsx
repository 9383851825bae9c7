import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { selectSiteUrl } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { WebView } from "@/platform/webView";
import { htmlPage, LINK_MESSAGE } from "./htmlPage";
import { useWebTextSize } from "./useWebTextSize";

interface RichHtmlProps {
  /** May come from anywhere: nothing in it can run. */
  html: string;
  /** What screen readers call it. */
  title: string;
  /** Gets a link's whole address. Without it, a touch belongs to what lies around. */
  onLinkPress?: (href: string) => void;
}

/** Formatted HTML with its tables, colours and pictures, as high as it is. Plain notices and hints are an `HtmlText`. */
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

/** What is shown again is as high as before, so that nothing jumps. */
const heights = new Map<string, number>();

const styles = StyleSheet.create({
  untouched: { pointerEvents: "none" },
  page: { backgroundColor: "transparent" },
});
