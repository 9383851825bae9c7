import { useEffect } from "react";

/** Runs once, when the component has been seen: what needn't be there at once must not keep the user waiting. */
export function useAfterFirstPicture(run: () => void) {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(run);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
}
