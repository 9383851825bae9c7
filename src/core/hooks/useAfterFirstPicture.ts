import { useEffect } from "react";
import { afterFirstPicture } from "@/platform/firstPicture";

/** Runs once, `delay` milliseconds after the component's first paint: for work that must not delay it. */
export const useAfterFirstPicture = (run: () => void, delay?: number) =>
  useEffect(() => afterFirstPicture(run, delay), []);
