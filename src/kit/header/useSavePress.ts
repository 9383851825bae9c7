import { useRef } from "react";
import { useRunOnce } from "@/core/hooks/useRunOnce";

/**
 * The press on a header's check. While one save runs there is no second, but whoever presses again has typed more meanwhile:
 * what the first save leaves is then saved by another. `save` tells whether it left nothing.
 */
export function useSavePress(save: () => Promise<boolean>) {
  const [, runOnce] = useRunOnce();
  const isPressed = useRef(false);
  const saveAll = async () => {
    isPressed.current = false;
    if (!(await save()) && isPressed.current) await saveAll();
  };
  return () => {
    isPressed.current = true;
    runOnce(saveAll);
  };
}
