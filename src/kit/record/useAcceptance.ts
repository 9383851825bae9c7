import { useRef, useState } from "react";
import type { ScreenNavigation } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import type { AcceptParams } from "../header/AcceptButton";
import { useLeaveQuestion } from "./useLeaveQuestion";

interface Acceptance {
  /** Only called if something was changed. */
  accept: () => unknown;
  /** Whether something would be lost. */
  hasChanges: boolean;
}

/**
 * For screens whose check hands over what was chosen: whoever leaves without it is asked first. Returns whether that is being
 * saved: the screen closes afterwards, so nothing more can be chosen meanwhile.
 */
export function useAcceptance(navigation: ScreenNavigation<AcceptParams>, { accept, hasChanges }: Acceptance) {
  const isAccepted = useRef(false);
  const [isSaving, setSaving] = useState(false);
  const acceptFunction = async () => {
    if (hasChanges) {
      setSaving(true);
      await Promise.resolve(accept()).finally(() => setSaving(false));
    }
    isAccepted.current = true;
  };
  useHeaderParams(navigation, { acceptFunction });
  useLeaveQuestion(() => hasChanges && !isAccepted.current);
  return isSaving;
}
