import { colors } from "@/theme/palettes";
import pageFont from "../../../assets/fonts/pageFont.json";
import { cleanHtml } from "./cleanHtml";

/** The page sends its height or, after this prefix, the address of a pressed link. */
export const LINK_MESSAGE = "link:";

interface PageOptions {
  /** The address that relative URLs are resolved against. */
  base: string;
  textSize: number;
}

/** Turns HTML from anywhere into a page in the app's style, which reports its height whenever that changes. */
export const htmlPage = (html: string, { base, textSize }: PageOptions) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<base href="${base}">
<style>
${fontFace(400, pageFont.regular)}
${fontFace(500, pageFont.medium)}
body { display: flow-root; margin: 0; font: ${textSize}px/1.45 "Golos Text", system-ui, sans-serif; color: ${colors.text}; overflow-wrap: anywhere; -webkit-text-size-adjust: none }
/* Wide content scrolls, but only sideways: letters reach below tight lines, and a swipe up would first scroll by that. */
main, table { overflow-x: auto; overflow-y: hidden }
main > :first-child { margin-top: 0 }
main > :last-child { margin-bottom: 0 }
p, ul, ol, table, blockquote, pre { margin: 0 0 .8em }
ul, ol { padding-left: 1.5em }
b, strong, th, h1, h2, h3, h4, h5, h6 { font-weight: 500 }
h1, h2, h3, h4, h5, h6 { margin: 1em 0 .4em; font-size: 1.15em; line-height: 1.3 }
h1 { font-size: 1.45em }
h2 { font-size: 1.3em }
div, img, table { max-width: 100% }
img { height: auto }
table { display: block; border-collapse: collapse }
td, th { padding: .3em .6em; border: 1px solid ${colors.border}; text-align: left; overflow-wrap: normal }
blockquote { padding-left: .8em; border-left: 3px solid ${colors.border} }
pre { white-space: pre-wrap }
hr { border: 0; border-top: 1px solid ${colors.border} }
a { color: ${colors.link} }
/* The web view is made as high as its page: an element as high as the view would make both grow without end. */
[style*="vh" i] { height: auto !important; min-height: 0 !important }
</style>
</head>
<body>
<main>${cleanHtml(html)}</main>
<script>
const send = (text) => window.ReactNativeWebView.postMessage(text);
new ResizeObserver(() => send(String(Math.ceil(document.body.getBoundingClientRect().height)))).observe(document.body);
addEventListener("click", (event) => {
  const link = event.target.closest("a[href]");
  if (!link) return;
  event.preventDefault();
  send("${LINK_MESSAGE}" + link.href);
});
</script>
</body>
</html>`;

const fontFace = (weight: number, data: string) =>
  `@font-face { font-family: "Golos Text"; font-weight: ${weight}; src: url(data:font/woff2;base64,${data}) }`;
