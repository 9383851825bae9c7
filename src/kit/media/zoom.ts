/** How a picture lies in its room: how large, and how far its middle is from the room's. */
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
/** Fingers may pinch it smaller than it stays. */
const MIN_SCALE = 0.8;

/** Enlarges the picture so that the given point, seen from the room's middle, stays under the fingers. */
export function zoomAt({ scale, x, y }: Zoom, point: Point, factor: number): Zoom {
  const next = Math.min(Math.max(scale * factor, MIN_SCALE), MAX_SCALE);
  const ratio = next / scale;
  return { scale: next, x: point.x - (point.x - x) * ratio, y: point.y - (point.y - y) * ratio };
}

/** Moves the picture no further than its edges. What is left of the way to the side turns to the next picture. */
export function pan({ scale, x, y }: Zoom, by: Point, picture: Size, room: Size): { zoom: Zoom; rest: number } {
  const zoom = settle({ scale, x: x + by.x, y: y + by.y }, picture, room);
  return { zoom, rest: x + by.x - zoom.x };
}

/** Where the picture comes to rest when it is let go. */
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

/** How far two fingers are apart; one finger never changes the size. */
export const spread = ([a, b]: Point[]) => (a && b ? Math.max(Math.hypot(a.x - b.x, a.y - b.y), 1) : 1);
