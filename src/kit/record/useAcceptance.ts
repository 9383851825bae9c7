import { useRef } from "react";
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

/** For screens whose check hands over what was chosen: whoever leaves without it is asked first. */
export function useAcceptance(navigation: ScreenNavigation<AcceptParams>, { accept, hasChanges }: Acceptance) {
  const isAccepted = useRef(false);
  const acceptFunction = async () => {
    if (hasChanges) await accept();
    isAccepted.current = true;
  };
  useHeaderParams(navigation, { acceptFunction });
  useLeaveQuestion(() => hasChanges && !isAccepted.current);
}
