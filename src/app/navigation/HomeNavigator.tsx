import type { Inner } from "@/core/navigation";
import { colors } from "@/theme/palettes";
import { RouteStack } from "./RouteStack";
import { homeRoutes } from "./routes/account";
import { sharedRoutes } from "./routes/shared";

export const homeStack = { ...homeRoutes, ...sharedRoutes };

declare module "@/core/navigation" {
  interface Routes {
    HomeStack: Inner<keyof typeof homeStack> | undefined;
  }
}

export const HomeNavigator = () => <RouteStack routes={homeStack} first="Home" background={colors.screenBackground} />;
