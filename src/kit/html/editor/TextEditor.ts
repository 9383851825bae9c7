import Squire from "squire-rte";
import { asStored, cleanForEditor } from "./cleanForEditor";
import { isTask, itemAt } from "./tasks";

/**
 * Squire knows no tables: when it joins lines or makes lists there, all rows become one. In a table and beside it the
 * browser's own editing replaces Squire's, since it keeps the cells. Android's keyboards always use the browser's.
 */
export class TextEditor extends Squire {
  constructor(root: HTMLElement) {
    super(root, { blockTag: "P", sanitizeToDOMFragment: cleanForEditor, willCutCopy: asStored });
    this.addEventListener("click", this.tickTapped);
  }

  override handleEvent(event: Event): void {
    if (event instanceof KeyboardEvent && event.type === "keydown") this.keepTick(event.key);
    if (event instanceof InputEvent) this.keepTick(event.inputType);
    if (event.type === "cut" && !this.getSelection().collapsed) this.keepTick("Delete");
    if (event instanceof InputEvent && this.isBackspaceBelowTable(event)) {
      event.preventDefault();
      // Joins an empty line to the next one.
      if (this.getSelection().startContainer.childNodes[0]?.nodeName === "BR") this.edit("forwardDelete");
    } else if (this.isLeftToBrowser(event)) this.saveUndoState();
    else if (event.type === "cut" && this.touchesTable()) {
      this.fireEvent("copy", event);
      this.edit("delete");
    } else if (event.type === "dragstart" && this.touchesTable()) event.preventDefault();
    else super.handleEvent(event);
  }

  override setHTML(html: string): Squire {
    super.setHTML(html);
    return this.modifyDocument(() => this._ensureBottomLine());
  }

  /** Adds a line below a table at the end of the text: without it nothing could be written there. */
  override _ensureBottomLine(): void {
    let last: Element = this.getRoot();
    while (last.lastElementChild) last = last.lastElementChild;
    if (last.closest("table")) this.getRoot().append(this.createDefaultBlock());
    else super._ensureBottomLine();
  }

  override undo(): Squire {
    super.undo();
    // The first state's cursor stands before the first line, maybe between the tags of a table.
    return this._undoIndex ? this : this.moveCursorToStart();
  }

  /** Without the handles around a tapped picture: undo would make them a part of the text. */
  override _getRawHTML(): string {
    return super._getRawHTML().replace(/<div class="squire-image-resize-container".*?<\/div><\/div>/s, "");
  }

  override insertHTML(html: string, isPaste?: boolean): Squire {
    if (!this.touchesTable()) return super.insertHTML(html, isPaste);
    const pasted = cleanForEditor(html);
    this.addDetectedLinks(pasted, pasted);
    const box = document.createElement("div");
    box.append(pasted);
    return this.edit("insertHTML", box.innerHTML);
  }

  override insertPlainText(text: string, isPaste: boolean): Squire {
    if (!this.touchesTable()) return super.insertPlainText(text, isPaste);
    const box = document.createElement("div");
    box.textContent = text;
    return this.insertHTML(box.innerHTML.replaceAll("\n", "<br>"), isPaste);
  }

  /** Squire calls this when Backspace is pressed on a tapped picture. The rest of its line stays. */
  override replaceWithBlankLine(range = this.getSelection()): Squire {
    if (range.collapsed) return super.replaceWithBlankLine(range);
    this.focus().setSelection(range);
    return this.edit("delete");
  }

  /** Makes headings, lists, quotes and blocks of code, also for shortcuts. */
  override modifyBlocks(modify: (lines: DocumentFragment) => Node, range = this.getSelection()): Squire {
    return this.touchesTable(range) ? this : super.modifyBlocks(modify, range);
  }

  /** Squire copies the tick of a divided task. Only the part with the text keeps it, or the first if both have text. */
  override splitBlock(lineBreakOnly: boolean, range = this.getSelection()): Squire {
    const item = itemAt(range.startContainer);
    super.splitBlock(lineBreakOnly, range);
    const next = itemAt(this.getSelection().startContainer);
    if (item && next && item !== next && isTask(next))
      Object.assign((item.textContent ? next : item).dataset, { task: "open", box: "" });
    return this;
  }

  /** Whether the selection is in a table or contains one. */
  touchesTable(range = this.getSelection()): boolean {
    const { startContainer: first, startOffset, endContainer: last, endOffset } = range;
    const reach = range.cloneRange();
    // A cursor between a table and the edge of a `div` acts on the next cell.
    if (first instanceof Element && startOffset) reach.setStart(first, startOffset - 1);
    if (last instanceof Element && endOffset < last.childNodes.length) reach.setEnd(last, endOffset + 1);
    return [...this.getRoot().querySelectorAll("table")].some((table) => reach.intersectsNode(table));
  }

  private tickTapped(event: Event) {
    const { target, offsetX } = event as MouseEvent;
    // A checkbox outside of tasks, such as one in a label: only its attribute is stored.
    if (target instanceof HTMLInputElement && target.type === "checkbox") {
      this.saveUndoState();
      target.toggleAttribute("checked", target.checked);
    } else if (target instanceof Element && target.closest("label")) {
      // The browser would tick the label's checkbox, although the tap only places the cursor.
      event.preventDefault();
    }
    if (!(target instanceof Element) || !isTask(target)) return;
    // The checkbox stands in the item's padding.
    if (offsetX >= Number.parseFloat(getComputedStyle(target).paddingLeft)) return;
    this.saveUndoState();
    target.dataset.task = target.dataset.task === "done" ? "open" : "done";
  }

  /** A task that is joined to an empty one, or to one whose text is deleted, keeps its own tick. */
  private keepTick(keyOrInput: string) {
    const isBackward = /^Backspace$|^delete.*Backward$/.test(keyOrInput);
    if (!isBackward && !/^Delete$|^delete.*Forward$/.test(keyOrInput)) return;
    const range = this.getSelection();
    const item = itemAt(range.startContainer);
    if (!item) return;
    const upper = range.collapsed && isBackward ? item.previousElementSibling : item;
    const lower = range.collapsed ? upper?.nextElementSibling : itemAt(range.endContainer);
    if (!isTask(upper) || !isTask(lower) || (range.collapsed && upper.textContent)) return;
    const before = range.cloneRange();
    before.collapse(true);
    before.setStart(item, 0);
    if (before.toString()) return;
    this.saveUndoState();
    const { task, box = "" } = lower.dataset;
    Object.assign(upper.dataset, { task, box });
  }

  private edit(command: "delete" | "forwardDelete" | "insertHTML", value?: string) {
    this.saveUndoState();
    document.execCommand(command, false, value);
    return this;
  }

  private isLeftToBrowser(event: Event): boolean {
    if (event instanceof InputEvent)
      return /^insert(Paragraph|LineBreak)$/.test(event.inputType) && this.touchesTable();
    if (event.type !== "keydown") return false;
    const { key, isComposing, ctrlKey, metaKey } = event as KeyboardEvent;
    if (key === "Backspace" || key === "Delete") return !isComposing && this.isBesideTable();
    if (key.length > 1 || isComposing || ctrlKey || metaKey) return false;
    // Squire turns "* " and "1. " into lists, and deletes a selection before a letter replaces it.
    return (key === " " || !this.getSelection().collapsed) && this.touchesTable();
  }

  /** Whether the selected lines or those next to them contain a table, which Backspace and Delete could reach. */
  private isBesideTable(): boolean {
    const range = this.getSelection();
    const lines = [...this.getRoot().children];
    return lines.some(
      (line, index) =>
        (line.matches("table") || line.querySelector("table")) &&
        [lines[index - 1], line, lines[index + 1]].some((near) => near && range.intersectsNode(near)),
    );
  }

  /**
   * Whether Backspace would join the cursor's line to the table above it. Browsers would put the line into the last cell, or
   * take it out of its paragraph.
   */
  private isBackspaceBelowTable(event: InputEvent): boolean {
    if (!event.inputType.endsWith("Backward") || !this.getSelection().collapsed) return false;
    const [target] = event.getTargetRanges();
    const start = target?.startContainer;
    const table = (start instanceof Element ? start : start?.parentElement)?.closest("table");
    return !!table && !table.contains(target?.endContainer ?? null);
  }
}
