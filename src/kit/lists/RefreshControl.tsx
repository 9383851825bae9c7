import { RefreshControl as PhoneControl } from "react-native";
import { colors } from "@/theme/palettes";

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** How far down it stands, where something lies over the top of the list. */
  progressViewOffset?: number;
  /** The screen has a button for it, and the browser needs none of its own over the first row. */
  hasButton?: boolean;
}

/** Pulling a list down loads it again; goes into the list's `refreshControl`. */
export function RefreshControl({ hasButton: _, ...props }: RefreshControlProps) {
  return <PhoneControl tintColor={colors.loader} colors={[colors.loader]} {...props} />;
}
