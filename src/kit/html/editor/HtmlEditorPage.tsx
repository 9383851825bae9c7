"use dom";
import type { JSONValue } from "expo/build/dom/dom.types";
import { type DOMImperativeFactory, type DOMProps, IS_DOM, useDOMImperativeHandle } from "expo/dom";
import { type Ref, useEffect, useRef } from "react";
import { asStored, lostElements } from "./cleanForEditor";
import { disabledTools, type EditorTool, tags, tools, type UndoState } from "./editorTools";
import { TextEditor } from "./TextEditor";

export interface EditorState {
  html: string;
  /** The tools whose format the selected text has. */
  active: EditorTool[];
  /** The level of the heading at the cursor; 0 outside of headings. */
  heading: number;
  /** The tools that would do nothing at the cursor. */
  disabled: EditorTool[];
  /** Elements of the original text that are dropped as soon as it is edited. */
  lost: string[];
}

export interface EditorHandle extends DOMImperativeFactory {
  /** Takes the tool and, for some, a value: a link's address, a colour, a heading's level. */
  run: (...toolAndValue: JSONValue[]) => void;
}

interface HtmlEditorPageProps {
  ref?: Ref<EditorHandle>;
  /** URL-encoded: an iPhone's web view corrupts quotes and line breaks in the props of a page. */
  html: string;
  /** The address of the store's site, for relative URLs. */
  base: string;
  textSize: number;
  placeholder: string;
  /** What screen readers say in place of a task's checkbox. */
  taskStates: { open: string; done: string };
  onState: (state: EditorState) => Promise<void>;
  dom?: DOMProps;
}

/** A rich-text editor. On phones it is a page of its own, in a web view. */
export default function HtmlEditorPage({
  ref,
  html: encoded,
  base,
  textSize,
  placeholder,
  taskStates,
  onState,
}: HtmlEditorPageProps) {
  const box = useRef<HTMLDivElement>(null);
  const editor = useRef<TextEditor>(null);

  useDOMImperativeHandle(
    ref as Ref<EditorHandle>,
    () => ({
      run: (tool, value) => {
        const now = editor.current;
        if (!now) return;
        // A click deselects a tapped picture, which would take all keys.
        box.current?.click();
        now.focus();
        tools[tool as EditorTool](now, String(value ?? ""));
      },
    }),
    [],
  );

  useEffect(() => {
    if (!box.current) return;
    const html = decodeURIComponent(encoded);
    const now = new TextEditor(box.current);
    editor.current = now;
    now.setHTML(html);
    // Squire rewrites tags as soon as it loads a text: the original is reported until something is edited.
    const untouched = asStored(now.getHTML());
    const lost = lostElements(html, untouched);
    let edited = html;
    let undo: UndoState = { canUndo: false, canRedo: false };

    const tell = () => {
      box.current?.toggleAttribute("data-empty", !now.getRoot().textContent?.trim() && !/<(img|iframe)/.test(edited));
      const active = (Object.keys(tags) as EditorTool[]).filter((tool) => now.hasFormat(tags[tool] ?? ""));
      const heading = [1, 2, 3, 4, 5, 6].find((level) => now.hasFormat(`H${level}`)) ?? 0;
      onState({ html: edited, active, heading, lost, disabled: disabledTools(now, undo) });
    };
    now.addEventListener("input", () => {
      const isEmpty = !now.getRoot().textContent?.trim() && !now.getRoot().querySelector("img,iframe,input,table,hr");
      const written = asStored(now.getHTML());
      edited = written === untouched ? html : isEmpty ? "" : written;
      tell();
    });
    now.addEventListener("undoStateChange", (event) => {
      undo = (event as CustomEvent<UndoState>).detail;
      tell();
    });
    now.addEventListener("pathChange", tell);
    now.addEventListener("select", tell);
    now.moveCursorToEnd();
    now.focus();
    tell();
    return () => {
      editor.current = null;
      now.destroy();
    };
  }, []);

  return (
    <>
      {/* Phones load the page from `file://`, where relative URLs lead nowhere. */}
      {IS_DOM && <base href={base} />}
      <style>{look + checkboxes(taskStates)}</style>
      {/* Squire makes it editable. */}
      <div
        ref={box}
        className="html-editor"
        data-hint={placeholder}
        style={{ fontSize: textSize }}
        {...field(placeholder)}
      />
    </>
  );
}

const field = (label: string) => ({ role: "textbox", "aria-multiline": true, "aria-label": label, tabIndex: 0 });

const look = `
body { margin: 0; }
.html-editor { box-sizing: border-box; position: relative; contain: content; flex: none; width: 100%; min-height: 100vh; overflow-x: auto; overflow-y: hidden; padding: 16px; outline: 0; font-family: system-ui, sans-serif; line-height: 1.5; color: #2b2d33; overflow-wrap: anywhere; }
.html-editor[data-empty]::before { content: attr(data-hint); position: absolute; color: #8b8f94; pointer-events: none; }
.html-editor p { margin: 0 0 12px; }
.html-editor img, .html-editor iframe { max-width: 100%; }
.html-editor iframe { border: 0; }
.html-editor blockquote { margin: 0 0 12px; padding-left: 12px; border-left: 3px solid #c8cbd0; }
.html-editor [data-stands-for="summary"] { font-weight: 600; }
.html-editor [data-stands-for="mark"] { background: #ffe98a; }
.html-editor table { display: block; max-width: 100%; margin: 0 0 12px; border: 0; overflow-x: auto; overflow-y: hidden; border-collapse: collapse; }
.html-editor td, .html-editor th { border: 1px solid #e4e6eb; padding: 4px 8px; overflow-wrap: normal; }
`;

/** The area that ticks a task (`::after`) is 44 wide and high, from the list's bullet to the text. */
const checkboxes = ({ open, done }: HtmlEditorPageProps["taskStates"]) => `
.html-editor [data-task] { position: relative; padding: 10px 0 10px 1.5em; }
.html-editor [data-task]::before { ${spoken("\\a0", open)} position: absolute; left: 0.1em; top: calc(10px + 0.25em); box-sizing: border-box; width: 1em; height: 1em; border: 1px solid #8b8f94; border-radius: 3px; line-height: 0.9; text-align: center; color: #fff; }
.html-editor [data-task="done"]::before { ${spoken("✓", done)} border-color: #498ce9; background: #498ce9; }
.html-editor [data-task]::after { content: ""; position: absolute; left: calc(1.5em - 44px); top: 0; width: 44px; height: calc(1.5em + 20px); }
`;

/** Web views that don't know the alternative text ignore the second declaration. */
const spoken = (shown: string, alternative: string) => `content: "${shown}"; content: "${shown}" / "${alternative}";`;
