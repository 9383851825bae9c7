import { RefreshControl as PhoneControl } from "react-native";
import { colors } from "@/theme/palettes";

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Moves the spinner down, below what covers the top of the list. */
  progressViewOffset?: number;
  /** The screen has its own refresh button: the browser build then adds none above the first row. */
  hasButton?: boolean;
}

/** Pull to refresh, for a list's `refreshControl`. */
export function RefreshControl({ hasButton: _, ...props }: RefreshControlProps) {
  return <PhoneControl tintColor={colors.loader} colors={[colors.loader]} {...props} />;
}
