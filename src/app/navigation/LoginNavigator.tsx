import { isLocked } from "@/core/localSettings";
import type { Inner } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { baseColors } from "@/theme/palettes";
import { RouteStack } from "./RouteStack";
import { signInRoutes } from "./routes/account";

declare module "@/core/navigation" {
  interface Routes {
    LoginNavigation: Inner<keyof typeof signInRoutes> | undefined;
  }
}

export function LoginNavigator() {
  const needsCode = useTypeSelector(isLocked);
  return (
    <RouteStack routes={signInRoutes} first={needsCode ? "CheckCodeScreen" : "Auth"} background={baseColors.white} />
  );
}
