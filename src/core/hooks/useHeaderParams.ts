import { useEffect } from "react";
import type { ScreenNavigation } from "../navigation";

/** Hands functions to the screen's header. They wait for the screen's first picture: the whole navigator is drawn anew for them. */
export function useHeaderParams<Params extends object>(navigation: ScreenNavigation<Params>, params: Partial<Params>) {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => navigation.setParams(params));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
}
