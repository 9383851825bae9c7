import DOMPurify from "dompurify";

const HOLD = "allow-scripts allow-same-origin allow-presentation";

/** Texts come from anywhere: what could run is taken out before it reaches the page. Frames with videos stay, shut in. */
export function cleanForEditor(html: string): DocumentFragment {
  const clean = DOMPurify.sanitize(html, {
    RETURN_DOM_FRAGMENT: true,
    ADD_TAGS: ["iframe"],
    ADD_ATTR: ["allow", "allowfullscreen", "frameborder", "target"],
    FORBID_ATTR: ["srcdoc"],
    FORBID_TAGS: ["form", "button", "select", "textarea", "style"],
  });
  const fragment = document.createDocumentFragment();
  if (clean) fragment.append(clean);
  for (const frame of fragment.querySelectorAll("iframe")) {
    // A frame of the app's own address could reach the app.
    if (/^https?:\/\//i.test(frame.src) && new URL(frame.src).origin !== location.origin) {
      frame.setAttribute("sandbox", HOLD);
    } else {
      frame.remove();
    }
  }
  return fragment;
}

/** The text as it is stored, without what holds its frames here. */
export const withoutFrames = (html: string) => html.replaceAll(` sandbox="${HOLD}"`, "");
