import type Squire from "squire-rte";
import type { TextEditor } from "./TextEditor";
import { isTask, itemAt } from "./tasks";

export type EditorTool =
  | "link"
  | "color"
  | "heading"
  | "bold"
  | "italic"
  | "underline"
  | "strike"
  | "code"
  | "quote"
  | "tasks"
  | "ordered"
  | "bullets"
  | "indent"
  | "outdent"
  | "undo"
  | "redo";

/** The tag of each tool's format, for Squire's `hasFormat`. */
export const tags: Partial<Record<EditorTool, string>> = {
  link: "A",
  bold: "B",
  italic: "I",
  underline: "U",
  strike: "S",
  code: "CODE",
  quote: "BLOCKQUOTE",
  ordered: "OL",
  bullets: "UL",
};

export interface UndoState {
  canUndo: boolean;
  canRedo: boolean;
}

/** The tools that would do nothing at the cursor. */
export function disabledTools(editor: TextEditor, { canUndo, canRedo }: UndoState): EditorTool[] {
  const disabled: EditorTool[] = [];
  if (!canUndo) disabled.push("undo");
  if (!canRedo) disabled.push("redo");
  if (editor.touchesTable()) disabled.push("heading", "code", "quote", "tasks", "ordered", "bullets");
  if (!editor.hasFormat("OL") && !editor.hasFormat("UL")) disabled.push("indent", "outdent");
  return disabled;
}

const toggle = (tag: string, on: (editor: Squire) => unknown, off: (editor: Squire) => unknown) => (editor: Squire) =>
  editor.hasFormat(tag) ? off(editor) : on(editor);

export const tools: Record<EditorTool, (editor: Squire, value: string) => unknown> = {
  link: (editor, address) => (address ? addLink(editor, address) : editor.removeLink()),
  color: (editor, color) => editor.setTextColor(color || null),
  heading: setHeading,
  bold: toggle(
    "B",
    (editor) => editor.bold(),
    (editor) => editor.removeBold(),
  ),
  italic: toggle(
    "I",
    (editor) => editor.italic(),
    (editor) => editor.removeItalic(),
  ),
  underline: toggle(
    "U",
    (editor) => editor.underline(),
    (editor) => editor.removeUnderline(),
  ),
  strike: toggle(
    "S",
    (editor) => editor.strikethrough(),
    (editor) => editor.removeStrikethrough(),
  ),
  code: (editor) => editor.toggleCode(),
  quote: toggle(
    "BLOCKQUOTE",
    (editor) => editor.increaseQuoteLevel(),
    (editor) => editor.decreaseQuoteLevel(),
  ),
  tasks: toggleTasks,
  ordered: toggle(
    "OL",
    (editor) => editor.makeOrderedList(),
    (editor) => editor.removeList(),
  ),
  bullets: toggle(
    "UL",
    (editor) => editor.makeUnorderedList(),
    (editor) => editor.removeList(),
  ),
  indent: (editor) => editor.increaseListLevel(),
  outdent: (editor) => editor.decreaseListLevel(),
  undo: (editor) => editor.undo(),
  redo: (editor) => editor.redo(),
};

/** Moves the cursor behind the link: Squire leaves it selected, and the next letter would replace it. */
function addLink(editor: Squire, address: string) {
  const end = editor.makeLink(address).getSelection();
  end.collapse(false);
  editor.setSelection(end);
}

/** Makes the selected lines a list with a checkbox for each, or plain lines again. */
function toggleTasks(editor: Squire) {
  if (isTask(itemAt(editor.getSelection().startContainer))) return editor.removeList();
  return editor.makeUnorderedList().modifyBlocks((lines) => {
    for (const item of lines.querySelectorAll("li")) item.dataset.task ??= "open";
    return lines;
  });
}

/** Turns the selected lines into headings, or without a level into paragraphs. */
function setHeading(editor: Squire, level: string) {
  editor.modifyBlocks((lines) => {
    for (const line of lines.querySelectorAll("p,div,h1,h2,h3,h4,h5,h6")) {
      if (line.querySelector("p,div,ul,ol,table")) continue;
      const next = document.createElement(level ? `h${level}` : "p");
      next.append(...line.childNodes);
      line.replaceWith(next);
    }
    return lines;
  });
}
