import DOMPurify from "dompurify";
import { readTasks, writeTasks } from "./tasks";

/** Elements that Squire would break up, and those that replace them while the text is edited. */
const standIns = { details: "section", summary: "header", main: "section", nav: "section", mark: "span" };

/** Sanitizes HTML for the editor's page: scripts and forms are removed, frames show only their host. */
export function cleanForEditor(html: string): DocumentFragment {
  const clean = DOMPurify.sanitize(html, {
    RETURN_DOM_FRAGMENT: true,
    ADD_TAGS: ["iframe"],
    ADD_ATTR: ["allow", "allowfullscreen", "frameborder", "referrerpolicy", "scrolling", "target"],
    // Links to messengers, such as `tg://`. Those with scripts are removed nevertheless.
    ALLOW_UNKNOWN_PROTOCOLS: true,
    FORBID_ATTR: ["srcdoc", "data-task", "data-box"],
    FORBID_TAGS: ["form", "button", "select", "textarea", "style"],
  });
  const fragment = document.createDocumentFragment();
  if (clean) fragment.append(clean);
  for (const frame of fragment.querySelectorAll("iframe")) {
    // A frame of the page's own origin could access the page.
    if (/^https?:\/\//i.test(frame.src) && new URL(frame.src).origin !== location.origin) {
      // On Android, scripts in any frame could talk to the app.
      frame.setAttribute("sandbox", "");
      frame.srcdoc = `<body style="font: 14px system-ui; color: #8b8f94; background: #f7f8fa">${new URL(frame.src).host}`;
    } else {
      frame.remove();
    }
  }
  for (const font of fragment.querySelectorAll<HTMLFontElement>("font[color]")) keepColor(font);
  for (const [name, standIn] of Object.entries(standIns)) {
    for (const element of fragment.querySelectorAll(name)) rename(element, standIn).dataset.standsFor = name;
  }
  readTasks(fragment);
  // Squire drops a normal space behind a checkbox that it keeps.
  for (const { nextSibling: text } of fragment.querySelectorAll("input")) {
    if (text instanceof Text) text.data = text.data.replace(/^\s+/, "\u00a0");
  }
  return fragment;
}

/** Squire keeps the colour of a `font` only if it is a hex code, that of a `span` always. */
function keepColor(font: HTMLFontElement) {
  if (/^#?[\da-f]+$/i.test(font.color)) return;
  const span = document.createElement("span");
  span.style.color = font.color;
  span.append(...font.childNodes);
  font.append(span);
}

/** The text to store: with its original elements, without the editor's attributes for frames and pictures. */
export function asStored(html: string): string {
  const page = parse(html);
  for (const frame of page.content.querySelectorAll("iframe")) {
    frame.removeAttribute("sandbox");
    frame.removeAttribute("srcdoc");
  }
  for (const picture of page.content.querySelectorAll('img[tabindex="-1"]')) picture.removeAttribute("tabindex");
  for (const [name, standIn] of Object.entries(standIns)) {
    for (const element of page.content.querySelectorAll(`${standIn}[data-stands-for="${name}"]`)) {
      rename(element, name).removeAttribute("data-stands-for");
    }
  }
  writeTasks(page.content);
  // The editor adds an empty line below a table, and when the only paragraph becomes a heading, a list or a quote.
  return page.innerHTML.replace(/<div><br><\/div>$/, "").replace(/(<\/table>(<\/\w+>)*)<p><br><\/p>$/, "$1");
}

/** The names of elements that the editor has dropped. Formats don't count: Squire only writes them with other tags. */
export function lostElements(html: string, kept: string): string[] {
  const left = elementsOf(kept);
  return [...elementsOf(html)].filter(
    (name) => !left.has(name) && !/^(br|del|em|font|ins|span|strike|strong|tt)$/.test(name),
  );
}

const elementsOf = (html: string) =>
  new Set(Array.from(parse(html).content.querySelectorAll("*"), (one) => one.localName));

/** The content of a `template` runs no scripts and loads no pictures. */
function parse(html: string) {
  const page = document.createElement("template");
  page.innerHTML = html;
  return page;
}

function rename(element: Element, name: string): HTMLElement {
  const renamed = document.createElement(name);
  for (const { name, value } of element.attributes) renamed.setAttribute(name, value);
  renamed.append(...element.childNodes);
  element.replaceWith(renamed);
  return renamed;
}
