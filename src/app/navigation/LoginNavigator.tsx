import type { Inner } from "@/core/navigation";
import { baseColors } from "@/theme/palettes";
import { RouteStack } from "./RouteStack";
import { signInRoutes } from "./routes/account";

declare module "@/core/navigation" {
  interface Routes {
    LoginNavigation: Inner<keyof typeof signInRoutes> | undefined;
  }
}

export const LoginNavigator = () => <RouteStack routes={signInRoutes} first="Auth" background={baseColors.white} />;
