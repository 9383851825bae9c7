import { useEffect } from "react";
import { afterFirstPicture } from "@/platform/firstPicture";

/** Runs once, when the component has been seen: what needn't be there at once must not keep the user waiting. */
export const useAfterFirstPicture = (run: () => void) => useEffect(() => afterFirstPicture(run), []);
