import { type EventArg, NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useLayoutEffect, useRef } from "react";
import { useStableCallback } from "../hooks/useStableCallback";

/** Runs after the user has gone back from the screen by a button, the phone's back button or a swipe. */
export function useReturn(run?: () => void) {
  const navigation = useContext(NavigationContext);
  const wayOut = useRef<string>(undefined);

  const noteWay = ({ data }: EventArg<"beforeRemove", true, { action: { type: string } }>) => {
    wayOut.current = data.action.type;
  };
  const leave = useStableCallback(() => {
    // The end of a session and a press on the tab remove the screen as well, with other actions.
    if (wayOut.current === "GO_BACK" || wayOut.current === "POP") run?.();
  });

  useEffect(() => navigation?.addListener("beforeRemove" as never, noteWay as never), [navigation]);
  useLayoutEffect(() => leave, []);
}
