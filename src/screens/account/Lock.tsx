import { useEffect, useLayoutEffect } from "react";
import { isLocked } from "@/core/session/localSettings";
import { unlock } from "@/core/session/session";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { Overlay } from "@/kit/overlays/OverlayHost";
import { guardBack, leaveApp } from "@/platform/back";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { CodeEntry } from "./CodeEntry";

/** Covers the running app until the entry code has been typed. Below it everything stays as it is. */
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
  // A field below may ask for the focus as it appears. Once the code is typed, the last one gets it back.
  useLayoutEffect(() => keyboard.onChange((isShown) => isShown && keyboard.hide()), []);
  return <CodeEntry leave={() => dispatch(unlock())} />;
}
