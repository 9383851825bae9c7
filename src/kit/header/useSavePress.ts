import { useRef } from "react";
import { useRunOnce } from "@/core/hooks/useRunOnce";

/**
 * The press on a header's check. One save runs at a time. A press during a save means that more was typed meanwhile:
 * another save follows for what the first one left. `save` returns whether it left nothing.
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
