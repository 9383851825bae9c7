import { colors } from "@/theme/palettes";

/** The colours of client tags, in the order in which they are offered. */
export const tagsColors = {
  red: colors.red,
  blue: colors.primary,
  green: colors.green,
  orange: colors.orange,
  "#E5E9ED": "#e5e9ed",
  yellow: "#f7cd45",
  purple: "#a457d7",
  "#7F8A94": "#7f8a94",
  "deep-purple": "#5956CE",
  "#2A2E32": "#2a2e32",
} as const;

export type TagColorKey = keyof typeof tagsColors;

export const getTagColorValue = (color?: string | null) => tagsColors[getTagColorKey(color)];

/** The server may write more words after the colour's key. */
export function getTagColorKey(color?: string | null): TagColorKey {
  const key = color?.split(" ", 1)[0] ?? "";
  return Object.hasOwn(tagsColors, key) ? (key as TagColorKey) : "orange";
}
