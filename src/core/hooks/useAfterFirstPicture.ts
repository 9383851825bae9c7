import { useEffect } from "react";
import { afterFirstPicture } from "@/platform/firstPicture";

/** Runs once, when the component has been seen, or so many milliseconds later: what needn't be there at once must not keep the user waiting. */
export const useAfterFirstPicture = (run: () => void, delay?: number) =>
  useEffect(() => afterFirstPicture(run, delay), []);
