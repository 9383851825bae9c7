import type { Area } from "@/platform/pictureEditor";
import type { Point, Size } from "./zoom";

/** The edges of the cropped area, as shares of the picture's width and height. */
export interface Frame {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export type Edge = keyof Frame;

export const WHOLE: Frame = { left: 0, top: 0, right: 1, bottom: 1 };
export const edges: Edge[] = ["left", "top", "right", "bottom"];

/** A touch this close to an edge grabs it. */
const GRIP = 32;
/** The smallest width and height of the frame, which can still be grabbed. */
const LEAST = 48;

/** The edges that a touch at this point grabs: one, two at a corner, or all, to move the frame. */
export function grab(frame: Frame, { x, y }: Point, shown: Size): Edge[] {
  const nearest = (first: Edge, last: Edge, point: number, length: number) => {
    const grip = Math.min(GRIP, ((frame[last] - frame[first]) * length) / 3);
    if (point < frame[first] * length + grip) return [first];
    return point > frame[last] * length - grip ? [last] : [];
  };
  const held = [...nearest("left", "right", x, shown.width), ...nearest("top", "bottom", y, shown.height)];
  return held.length > 0 ? held : edges;
}

/** The frame after the grabbed edges were dragged by this distance. */
export function drag(frame: Frame, held: Edge[], by: Point, shown: Size): Frame {
  let x = by.x / shown.width;
  let y = by.y / shown.height;
  if (held.length === edges.length) {
    x = within(x, -frame.left, 1 - frame.right);
    y = within(y, -frame.top, 1 - frame.bottom);
    return { left: frame.left + x, top: frame.top + y, right: frame.right + x, bottom: frame.bottom + y };
  }
  const next = { ...frame };
  const width = Math.min(LEAST / shown.width, 1);
  const height = Math.min(LEAST / shown.height, 1);
  if (held.includes("left")) next.left = within(frame.left + x, 0, frame.right - width);
  if (held.includes("right")) next.right = within(frame.right + x, frame.left + width, 1);
  if (held.includes("top")) next.top = within(frame.top + y, 0, frame.bottom - height);
  if (held.includes("bottom")) next.bottom = within(frame.bottom + y, frame.top + height, 1);
  return next;
}

/** The cropped area in pixels of the picture. */
export function areaOf({ left, top, right, bottom }: Frame, { width, height }: Size): Area {
  const originX = Math.round(left * width);
  const originY = Math.round(top * height);
  return {
    originX,
    originY,
    width: Math.max(Math.round(right * width) - originX, 1),
    height: Math.max(Math.round(bottom * height) - originY, 1),
  };
}

const within = (value: number, least: number, most: number) => Math.max(Math.min(value, most), least);
