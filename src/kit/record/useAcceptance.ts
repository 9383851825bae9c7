import { useRef, useState } from "react";
import type { ScreenNavigation } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import type { AcceptParams } from "../header/AcceptButton";
import { useLeaveQuestion } from "./useLeaveQuestion";

interface Acceptance {
  /** Called only if something has changed. */
  accept: () => unknown;
  /** There is something that leaving the screen would lose. */
  hasChanges: boolean;
  /** A choice is still being loaded or deleted: the check does nothing, since it would save the state before that. */
  isBusy?: boolean;
}

/**
 * For screens whose check in the header accepts what was chosen. Leaving without the check asks first. Returns whether
 * the choice is being saved: the screen closes afterwards, so it must not offer more choices meanwhile.
 */
export function useAcceptance(navigation: ScreenNavigation<AcceptParams>, { accept, hasChanges, isBusy }: Acceptance) {
  const isAccepted = useRef(false);
  const [isSaving, setSaving] = useState(false);
  const acceptFunction = async () => {
    if (isBusy) return false;
    if (hasChanges) {
      setSaving(true);
      await Promise.resolve(accept()).finally(() => setSaving(false));
    }
    isAccepted.current = true;
    return true;
  };
  useHeaderParams(navigation, { acceptFunction });
  useLeaveQuestion(() => hasChanges && !isAccepted.current);
  return isSaving;
}
