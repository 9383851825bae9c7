import { type ReactNode, useState } from "react";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";

/** The lower part of a long form. It follows the first picture, so that the screen is there sooner after a tap. */
export function FurtherDown({ children }: { children: ReactNode }) {
  const [isDue, setDue] = useState(false);
  useAfterFirstPicture(() => setDue(true));
  return isDue && children;
}
