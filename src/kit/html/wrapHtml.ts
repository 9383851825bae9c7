import type { NotificationTypes } from "@/data/account/notificationTypes";
import { colors } from "@/theme/palettes";
import { noticeLooks } from "../notices/noticeLooks";

/** The page is drawn a little smaller than its measures say. */
export const PAGE_SCALE = 0.9;

/** What the page sends besides its height: this, and the address of the pressed link. */
export const LINK_MESSAGE = "link:";

/** A notice's text as a page that blends into its card and tells its height. */
export const wrapHtml = (content: string, kind: NotificationTypes) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<title>Notification</title>
<meta name="viewport" content="width=device-width, initial-scale=${PAGE_SCALE}, minimum-scale=${PAGE_SCALE}, maximum-scale=${PAGE_SCALE}, user-scalable=no">
<style>
body { margin: 0; padding: 0; font-family: "Golos", system-ui, sans-serif; line-height: 1.4; overflow-wrap: anywhere; color: ${colors.text}; background: ${noticeLooks[kind].background} }
p { margin: 0 }
ul, ol { margin: 4px 0; padding-left: 20px }
img { max-width: 100% }
a { color: ${colors.link} }
</style>
</head>
<body>
<div>${content}</div>
<script>
const send = (text) => window.ReactNativeWebView.postMessage(text);
const sendHeight = () => send(String(document.body.scrollHeight));
addEventListener("load", sendHeight);
addEventListener("resize", sendHeight);
addEventListener("click", (event) => {
  const link = event.target.closest("a[href]");
  if (!link) return;
  event.preventDefault();
  send("${LINK_MESSAGE}" + link.getAttribute("href"));
});
</script>
</body>
</html>`;
