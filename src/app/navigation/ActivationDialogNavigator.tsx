import type { Inner } from "@/core/navigation";
import { redesignColors } from "@/theme/palettes";
import { RouteStack } from "./RouteStack";
import { activationRoutes } from "./routes/account";

declare module "@/core/navigation" {
  interface Routes {
    ActivationDialogNavigation: Inner<keyof typeof activationRoutes> | undefined;
  }
}

/** Shown in a new store until its questionnaire has been answered. */
export const ActivationDialogNavigator = () => (
  <RouteStack routes={activationRoutes} first="ActivationDialog" background={redesignColors.backgroundCommonColor} />
);
