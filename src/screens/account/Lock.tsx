import { useEffect, useLayoutEffect } from "react";
import { isLocked } from "@/core/session/localSettings";
import { unlock } from "@/core/session/session";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { Overlay } from "@/kit/overlays/OverlayHost";
import { guardBack, leaveApp } from "@/platform/back";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { CodeEntry } from "./CodeEntry";

/** Covers the app until the entry code has been typed. The screens below stay mounted, with everything typed in them. */
export function Lock() {
  const isCovered = useTypeSelector(isLocked);
  const sessionNumber = useTypeSelector(({ loginData }) => loginData.sessionNumber);
  if (!isCovered) return null;
  return (
    <Overlay name={strings.entrySettings.enterCode} close={undefined}>
      <CodeCheck key={sessionNumber} />
    </Overlay>
  );
}

function CodeCheck() {
  const dispatch = useAppDispatch();
  useEffect(() => guardBack(leaveApp), []);
  // A field below may take the focus when it mounts, which would open the keyboard over the lock screen.
  useLayoutEffect(() => keyboard.onChange((isShown) => isShown && keyboard.hide()), []);
  return <CodeEntry leave={() => dispatch(unlock())} />;
}
