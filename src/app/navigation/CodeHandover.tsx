import { useEffect } from "react";
import type { ScreenProps } from "@/core/navigation";

/** The place of the entry code's screen: hands on at once. */
export function CodeHandover({ navigation, route }: ScreenProps<{ nextScreen: string }>) {
  const nextScreen = route.params?.nextScreen ?? "Auth";
  useEffect(() => navigation.replace(nextScreen), [navigation, nextScreen]);
  return null;
}
