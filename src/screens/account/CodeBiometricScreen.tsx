import type { ScreenProps } from "@/core/navigation";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { CodeEntry, type CodeUse } from "./CodeEntry";

declare module "@/core/navigation" {
  interface Routes {
    CreateCodeScreen: CodeUse;
  }
}

/** Where the settings have a code typed. */
export const CodeBiometricScreen = ({ navigation, route }: ScreenProps<"CreateCodeScreen">) => (
  <CodeEntry {...route.params} leave={() => navigation.goBack()} header={<HeaderBackButton />} />
);
