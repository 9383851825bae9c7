/** A picture's scale, and how far its centre is from that of the room around it. */
export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

export const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_SCALE = 6;
/** While pinched, a picture may shrink below 1. Released, it returns to 1. */
const MIN_SCALE = 0.8;

/** Scales the picture around a point under the fingers, given relative to the room's centre. */
export function zoomAt({ scale, x, y }: Zoom, point: Point, factor: number): Zoom {
  const next = Math.min(Math.max(scale * factor, MIN_SCALE), MAX_SCALE);
  const ratio = next / scale;
  return { scale: next, x: point.x - (point.x - x) * ratio, y: point.y - (point.y - y) * ratio };
}

/** Moves the picture up to its edges. `rest` is the distance sideways beyond them, which leads to the next picture. */
export function pan({ scale, x, y }: Zoom, by: Point, picture: Size, room: Size): { zoom: Zoom; rest: number } {
  const zoom = settle({ scale, x: x + by.x, y: y + by.y }, picture, room);
  return { zoom, rest: x + by.x - zoom.x };
}

/** Where the picture goes when it is released. */
export function settle({ scale, x, y }: Zoom, picture: Size, room: Size): Zoom {
  const rest = Math.max(scale, 1);
  const fit = Math.min(room.width / picture.width, room.height / picture.height);
  const within = (distance: number, length: number, space: number) => {
    const reach = Math.max((length * fit * rest - space) / 2, 0);
    return Math.min(Math.max(distance, -reach), reach) || 0;
  };
  return { scale: rest, x: within(x, picture.width, room.width), y: within(y, picture.height, room.height) };
}

export const middle = (points: Point[]): Point => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
});

/** The distance between two fingers. For one finger it is always 1, so that it never zooms. */
export const spread = ([a, b]: Point[]) => (a && b ? Math.max(Math.hypot(a.x - b.x, a.y - b.y), 1) : 1);
